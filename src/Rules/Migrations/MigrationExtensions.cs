using Game.Analytics;
using Game.Campaign;
using Game.Inbox;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Game.Tutorials;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Migrations;

/// What many migrations do.
static class MigrationExtensions
{
    extension(PlayerData player)
    {
        public SagaProgressData NormalCampaign => player.GetSagaProgressData(SagaDifficulty.Normal);

        public int WonStages => player.NormalCampaign.stageProgresses
            .Where(stage => stage.DidComplete && DataLoader.gamesStaticData.Campaign.Stages.ContainsKey(stage.StageID ?? ""))
            .DistinctBy(stage => stage.StageID).Count();

        /// The inbox doesn't exist yet: letters go straight into the record. Their texts stay in the language of this day.
        public void Write(string key, string title, string text, params IEnumerable<PlayerReward> rewards) => player.msgCache.Add(new(key)
        {
            type = ArenaMessage.Types.Announcement,
            time = GameClock.Current.Now.toRoundedTimestamp(),
            displayText = title,
            infoPath = text,
            rewards = [.. rewards],
        });

        /// Title and text have a common name.
        public void WriteAbout(string subject, string key, params IEnumerable<PlayerReward> rewards) =>
            player.Write(key, $"{subject}.Title".Translate(), $"{subject}.Body".Translate(), rewards);

        /// An entry of its own, also beside others of the same item.
        public void AddItem(PurchaseableItemTypes type, int itemId, int amount) => player.consumableItems.Add(new(type, itemId, amount));

        public void SetItem(PurchaseableItemTypes type, int itemId, int amount)
        {
            if (player.consumableItems.Find(item => item.type == type && item.itemID == itemId) is { } known) known.itemAmount = amount;
            else player.AddItem(type, itemId, amount);
        }

        /// Whoever has won a stage knows what these lessons teach.
        public void SkipLessonsAfterFirstVictory(params IEnumerable<TutorialType> lessons)
        {
            if (player.WonStages > 0) player.NormalCampaign.completedTutorialsId.AddRange(lessons);
        }
    }

    /// Tells analytics. A report that fails must not stop a migration.
    public static void Report(string eventName, params ReadOnlySpan<(string Key, object? Value)> values)
    {
        try { ProjectServicesLocator.TryLocate<IAnalyticsManager>()?.Report(eventName, values); }
        catch (Exception e) { BugsnagWrapper.BreadcrumbException($"{eventName}: Analytics report failed", e); }
    }
}
