import { defineMessages } from '#/source-texts/translate';

/** The provider and model that an agent runs on. */
export const messages = defineMessages('mobile.agent.runtime', {
  'mobile.agent.runtime.provider': 'Provider',
  'mobile.agent.runtime.hostDefault': 'Server default',
  'mobile.agent.runtime.updateToUse': 'Update Dovik to use {name}',
  'mobile.agent.runtime.account': 'Account',
  'mobile.agent.runtime.accountNumbered': 'Account {number}',
  'mobile.agent.runtime.accountApiKey': 'API key',
  'mobile.agent.runtime.accountUnsupported':
    'Update Dovik on this server to change the agent’s account here.',
  'mobile.agent.runtime.model': 'Model',
  'mobile.agent.runtime.loadingModels': 'Loading models…',
  'mobile.agent.runtime.retryModels': 'Load the models again',
  'mobile.agent.runtime.noModels': 'This provider has no models to choose from.',
  'mobile.agent.runtime.reasoning': 'Reasoning effort',
  'mobile.agent.runtime.effort.low': 'Low',
  'mobile.agent.runtime.effort.medium': 'Medium',
  'mobile.agent.runtime.effort.high': 'High',
  'mobile.agent.runtime.effort.xhigh': 'Very high',
  'mobile.agent.runtime.effort.max': 'Maximum',
  'mobile.agent.runtime.unavailable': 'Unavailable',
});
