/*
 * Turns events in the game into inbox messages. Initialize connects three sources: multi-battles
 * that were cut short, level-ups and a full artifact inventory. Level-ups and the full inventory
 * go through Send, which fills a prepared message and gives it a fixed key. An interrupted
 * multi-battle is instead described from the summary kept in the player's data, which is cleared
 * once it has been reported.
 */
using Game.Artifacts;
using Game.Cloud;
using Game.MultiBattles;
using Game.Players;
using Game.Players.Messages;
using Game.Rewards;
using Game.Stages;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Inbox;

/// Adds messages from the game itself to the inbox. Most kinds have a fixed key, so that the inbox can't contain them twice. Messages about battles have a
/// new key each time.
sealed class AutomatedInboxMessagesManager(
    PlayerMessagesManager inbox, ILocalPlayerProvider players, IPlayerArtifactsManager artifacts, IProjectContextSignalBus signals,
    IABTests abTests, InboxMessagesDataObject inboxMessages, ITimeProvider clock) : IInitializable
{
    const int JOIN_THE_COMMUNITY_LEVEL = 6, SURVEY_LEVEL = 15;

    public void Initialize()
    {
        // Reports a summary still in the save from an earlier session. The signal below covers
        // interruptions during this one.
        players.RunWhenLocalPlayerReady(ReportInterruptedBattles);
        signals.Subscribe<SeriesCutShortSignal>(_ => ReportInterruptedBattles(players.LocalPlayer!));
        signals.Subscribe<LocalPlayerLeveledUpSignal>(OnLevelUp);
        artifacts.OnUnequippedArtifactsCountChanged += before =>
        {
            // Reacts only to the step that fills the inventory. With a maximum of 100, going from
            // 99 to 100 sends the message, but going from 100 to 101 doesn't.
            if (artifacts.IsArtifactInventoryFull && before < artifacts.MaxUnequippedArtifactsCount)
                Send("artifact_inventory_full", InboxMessageId.ArtifactInventoryFull);
        };
    }

    void OnLevelUp(LocalPlayerLeveledUpSignal levels)
    {
        if (DidJustReachLevel(JOIN_THE_COMMUNITY_LEVEL) && abTests.ShouldAllowCommunityMessage) Send("join_the_community", InboxMessageId.JoinCommunity);
        else if (DidJustReachLevel(SURVEY_LEVEL) && abTests.ShouldAllowSurveyMessage)
            Send("survey", InboxMessageId.Survey, ("survey_url", Link(GameConsts.System.SYSTEM_SURVEY_URL)));

        // The start is excluded and the end included, so that a jump over several levels counts
        // too: 5 to 7 reaches level 6, but 6 to 7 doesn't.
        bool DidJustReachLevel(int level) => levels.StartLevel < level && level <= levels.EndLevel;
        static string Link(string address) => $"<link={address}><style=URLLink>{address}</style></link>";
    }

    void ReportInterruptedBattles(IPlayer player)
    {
        // Without a summary, or with no completed battle in it, there is nothing to report.
        if (player.data.pendingMultiBattleSummaryData is not { battlesCompleted: > 0 } summary) return;
        var spoils = BuildRewardsSummary(summary);
        // NextMessageKey provides a new key, so that a later interruption gets a message of its
        // own.
        player.AddMessageToPlayer(player.NextMessageKey(Key("multi_battle_interrupted")), "MultiBattle.Interrupted.Title".Translate(),
            (spoils == "" ? "MultiBattle.Interrupted.NoLoot" : "MultiBattle.Interrupted.Body").Translate(
                ("place", summary.placeName ?? ""), ("battles_count", summary.battlesCompleted),
                ("victories_count", summary.victories), ("rewards_summary", spoils)));
        // Cleared after the message is added, or the next signal or game start would report the
        // same battles again.
        player.data.pendingMultiBattleSummaryData = null;
    }

    static string BuildRewardsSummary(PendingMultiBattleSummaryData summary)
    {
        var spoils = summary.nonArtifactRewards.Select(reward => reward.DisplayName);
        // Accessories are prepended first and artifacts after them, so the artifacts end up in
        // front: 2 artifacts, 3 accessories, then the other rewards by name. Counts of zero are
        // left out.
        if (summary.accessoriesCollected > 0)
            spoils = spoils.Prepend("General.CountAccessories".Translate(("accessoryCount", summary.accessoriesCollected.ToGameString())));
        if (summary.artifactsCollected > 0)
            spoils = spoils.Prepend("General.CountArtifacts".Translate(("artifactCount", summary.artifactsCollected.ToGameString())));
        return PhraseGrammar.Commas(spoils);
    }

    /// <summary>
    /// The values replace placeholders in the prepared text, such as survey_url. Messages without
    /// placeholders pass none.
    /// </summary>
    void Send(string subject, InboxMessageId message, params IEnumerable<(string, string)> values) =>
        inbox.AddMessageToCache(inboxMessages.GetInboxMessageData(message).ToArenaMessage(Key(subject), clock, values), increaseActionCounter: true);

    /// <summary>
    /// The subject "survey" gives "automated.survey.1". A changed format would no longer match the
    /// keys of messages already in an inbox, so they could be added again.
    /// </summary>
    static string Key(string subject) => $"automated.{subject}.1";
}
