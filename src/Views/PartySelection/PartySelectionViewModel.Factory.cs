/*
 * Gathers the services of the party selection, so that callers such as EditTeamRoute supply only a
 * battle and the options. Create makes the draft of the party from the battle and passes the
 * factory itself to the view model, which uses it as its source of services, for example when it
 * persists and reports a party. Omitted options get defaults: the translated title, the default
 * top panel, and energy if the costs of the stage name no currency.
 */
using Engine;
using Game.Analytics;
using Game.Battles;
using Game.Battles.Costs;
using Game.Characters;
using Game.Completion.Actions;
using Game.Currencies;
using Game.Heroes.Lists;
using Infrastructure.Localization;

namespace Game.PartySelection;

partial class PartySelectionViewModel
{
    public sealed class Factory(
        PartyDraftDependencies parties, ICharacterAssignmentLockHelper locks, IHeroFilterOptionsDataProvider options, IBattleCurrencyCostProvider costs,
        StructurePartyPersistDiagnostics diagnostics, IAnalyticsManager analytics, ICharacterFactory characters, FrameLoop loop)
    {
        /// <summary>
        /// Fields, because the view model can't access the constructor's parameters. costs and loop
        /// are used only inside the factory and need none.
        /// </summary>
        internal readonly PartyDraftDependencies parties = parties;
        internal readonly ICharacterAssignmentLockHelper locks = locks;
        internal readonly IHeroFilterOptionsDataProvider options = options;
        internal readonly StructurePartyPersistDiagnostics diagnostics = diagnostics;
        internal readonly IAnalyticsManager analytics = analytics;
        internal readonly ICharacterFactory characters = characters;

        /// <summary>
        /// Unscaled, so it runs on when the game's time is slowed or paused. The view model
        /// compares it with the diagnostics' LastBattleStartTime, so both have to be measured by
        /// the same clock.
        /// </summary>
        internal float Now => (float)loop.UnscaledTime;

        /// Creates the party selection. The saved party is applied to the battle immediately. customPartySelectionCallback replaces the default way of
        /// loading that party.
        public PartySelectionViewModel Create(BattleInfo battleInfo, IBattleStageFlowBottomActionsViewModel bottomActionsViewModel,
            PartyDraft.SavedPartyReader? customPartySelectionCallback = null, Action? onViewDismissed = null, TopPanelState? topPanelState = null,
            string? customTitle = null, IPartySummaryRequirementsViewModel? summary = null) => new(this, new(battleInfo, parties, customPartySelectionCallback))
            {
                BattleStageFlowBottomActionsViewModel = bottomActionsViewModel,
                TitleText = customTitle ?? "PreBattle.EditParty".Translate(),
                TopPanelState = topPanelState ?? DEFAULT_TOP_PANEL_STATE,
                BattleCurrencyType = costs.GetBattleCurrencyDataForStage(battleInfo.StageData, battleInfo.difficulty).currency ?? BattleCurrencyType.Energy,
                PartySummaryRequirementsViewModel = summary,
                OnViewDismissed = onViewDismissed,
            };
    }
}
