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

/// Methods that several migrations use to adapt old saves to the current version.
static class MigrationExtensions
{
    extension(PlayerData player)
    {
        public SagaProgressData NormalCampaign => player.GetSagaProgressData(SagaDifficulty.Normal);

        public int WonStages => player.NormalCampaign.stageProgresses
            .Where(stage => stage.DidComplete && DataLoader.gamesStaticData.Campaign.Stages.ContainsKey(stage.StageID ?? ""))
            .DistinctBy(stage => stage.StageID).Count();

        /// Adds a message directly to the saved data, since the inbox doesn't exist yet. Its text stays in the current language.
        public void Write(string key, string title, string text, params IEnumerable<PlayerReward> rewards) => player.msgCache.Add(new(key)
        {
            type = ArenaMessage.Types.Announcement,
            time = GameClock.Current.Now.toRoundedTimestamp(),
            displayText = title,
            infoPath = text,
            rewards = [.. rewards],
        });

        /// Adds a message to the player's inbox. Its localization keys are subject + ".Title" and ".Body". `key` is the id of the message.
        public void WriteAbout(string subject, string key, params IEnumerable<PlayerReward> rewards) =>
            player.Write(key, $"{subject}.Title".Translate(), $"{subject}.Body".Translate(), rewards);

        /// Adds items to the inventory as a separate entry, even if there already is one for the same item.
        public void AddItem(PurchaseableItemTypes type, int itemId, int amount) => player.consumableItems.Add(new(type, itemId, amount));

        public void SetItem(PurchaseableItemTypes type, int itemId, int amount)
        {
            if (player.consumableItems.Find(item => item.type == type && item.itemID == itemId) is { } known) known.itemAmount = amount;
            else player.AddItem(type, itemId, amount);
        }

        /// Marks tutorials as completed if the player has already won a stage.
        public void SkipLessonsAfterFirstVictory(params IEnumerable<TutorialType> tutorials)
        {
            if (player.WonStages > 0) player.NormalCampaign.completedTutorialsId.AddRange(tutorials);
        }
    }

    /// Reports an event to analytics while an older save is converted to the current format. An exception while reporting must not prevent the conversion.
    public static void Report(string eventName, params ReadOnlySpan<(string Key, object? Value)> values)
    {
        try { ProjectServicesLocator.TryLocate<IAnalyticsManager>()?.Report(eventName, values); }
        catch (Exception e) { BugsnagWrapper.BreadcrumbException($"{eventName}: Analytics report failed", e); }
    }
}
