using Game.Battles.Starts;
using Game.Campaign;
using Game.PartySelection;

namespace Game.Stages;

public sealed partial class CampaignBattleStageInfoViewModel
{
    /// Until this stage is completed, the player has too few heroes to choose a party.
    const string LastStageWithoutPartySelection = "CampaignStage-E01-S03";

    int Episode => Place?.episodeNumber ?? 1;
    bool HasPartySelection => DidCompleteOnNormal(LastStageWithoutPartySelection);
    string PartyKey => PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(Episode, Difficulty);

    /// The power of the party that would be preselected for this stage now.
    int PartyPower =>
        new PartyDraft(services.Battles.CreateBattleInfo(Request() with { showBattleDialogs = false }),
            services.Parties, LoadPersistedParty).SelectedPartyPower;

    public void OnStartButtonClicked()
    {
        if (!isExploreContext && services.Explore is { IsInExplore: true }) return;
        if (!HasPartySelection && TryStartBattleWithoutPartySelection()) return;
        var battle = services.Battles.CreateBattleInfo(Request()
            with
        { completionTopPanelState = CAMPAIGN_TOP_PANEL_STATE, rewardBoosterType = RewardBoosterType });
        var buttons = services.BottomActions.GetViewModelForPartySelectionScreen(battle);
        services.Signals.Fire(new PartySelectionSignal(services.PartySelections.Create(battle, buttons, LoadPersistedParty)));
    }

    /// Starts the battle with the party that was last saved for this campaign episode. False if that party is empty or not allowed, so that the player must
    /// choose one.
    bool TryStartBattleWithoutPartySelection()
    {
        var battle = services.Battles.CreateBattleInfo(Request());
        var party = new PartyDraft(battle, services.Parties, LoadPersistedParty);
        if (!party.IsPartyValid) return false;
        party.Persist();
        services.Starter.StartBattle(battle);
        return true;
    }

    BattleRequest Request() => new(stageData, Difficulty)
    {
        battleConfigKey = BattleConfigKey,
        partyKeyPrefix = PartyKey,
        battleTitle = TitleText,
        didCompleteBefore = Progress.DidComplete,
        showBattleDialogs = !DidCompleteOnNormal(stageData.StageID),
        isExploreContext = isExploreContext,
    };

    /// Loads the player's saved party for a campaign episode. For a new episode, uses the party of the previous one. partyPresetIndex is the selected preset
    /// of the party; null if it has no presets.
    List<CharacterAssignment> LoadPersistedParty(string partyKeyPrefix, int? partyPresetIndex)
    {
        var saved = services.Progress.GetAssignmentsForPartyKey(partyKeyPrefix, partyPresetIndex);
        if (saved.Count > 0 || partyPresetIndex > 0) return saved;
        var keyBefore = Episode > 1 ? PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(Episode - 1, Difficulty)
            : Difficulty.Previous() is { } easier ? PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(services.Stages.MaxEpisodeNumber, easier)
            : null;
        return keyBefore == null ? saved : services.Progress.GetAssignmentsForPartyKeyPrefix(keyBefore);
    }

    bool DidCompleteOnNormal(string stageId) => services.Progress.GetOrCreateStageProgress(stageId, SagaDifficulty.Normal).DidComplete;
}
