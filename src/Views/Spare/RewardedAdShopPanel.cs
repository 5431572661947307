/*
 * Builds a dark panel with a row of ad reward cards; ReloadScreenData only hides it.
 */
using Engine;
using Engine.Building;
using Game.Kit;

namespace Game.Spare;

/// Several rewards for watching advertisements, side by side.
public sealed class RewardedAdShopPanel : Component
{
    const float Gap = 16;

    public required RewardedAdItem[] availableAds { get; init; }

    public static RewardedAdShopPanel Build(ISceneElement parent, int items)
    {
        // One gap more than there are cards: 3 items need three widths plus 4 * 16 = 64.
        var panel = parent.DarkPanel().Center(items * (RewardedAdItem.Width + Gap) + Gap, RewardedAdItem.Height + 2 * Gap);
        var row = panel.Row(Gap).Fill();
        return panel.Object.Add(new RewardedAdShopPanel { availableAds = [.. Enumerable.Range(0, items).Select(_ => RewardedAdItem.Build(row))] });
    }

    public void ReloadScreenData() => Object.SetActive(false);
}
