using Game.Completion;
using Game.Rewards;
using Game.Stickers.Opening;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Stickers;

/// Shows the rewards for several completed sets of stickers on one result screen.
public sealed class StickerCompletionScreen(IProjectContextSignalBus signals, ICompletionScreenPayloadCreator payloads)
{
    public void Show(IReadOnlyList<PaidStickerCompletion> completions)
    {
        var rewards = MergeForDisplay(completions.SelectMany(completion => completion.PaidRewards));
        if (rewards.Count > 0) signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForRewards(rewards, TitleOf(completions))));
    }

    /// The title of the screen that shows the rewards of completed sticker sets. Names the last set, unless the whole album is complete.
    static string TitleOf(IReadOnlyList<PaidStickerCompletion> completions)
    {
        if (completions.Any(completion => completion.Completion.IsAlbum)) return "Stickers.AlbumCompleteTitle".Translate();
        return "Stickers.SetCompleteTitle".Translate(("Set", completions[^1].Completion.TitleLocKey.Translate()));
    }

    /// Combines gold, diamonds and equal items. Other rewards stay separate.
    static List<PlayerReward> MergeForDisplay(IEnumerable<PlayerReward> rewards)
    {
        List<PlayerReward> merged = [];
        foreach (var reward in rewards)
            if (reward.rewardType is RewardType.gold or RewardType.diamond or RewardType.item
                && merged.Find(other => other.rewardType == reward.rewardType && other.itemId == reward.itemId && other.var1 == reward.var1) is { } same)
                same.amount += reward.amount;
            else merged.Add(reward.GetCopy());
        return merged;
    }
}
