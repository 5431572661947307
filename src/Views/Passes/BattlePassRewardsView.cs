/*
 * Shows one row per level of a pass in a pooled scroll list. Build creates the list and the view,
 * Init supplies the pass with its levels and scrolls, and Refresh updates only the rows in view.
 * The list calls back into the view for the count, the heights and the contents of rows.
 */
using Engine;
using Engine.Building;
using Game.Widgets.Lists;

namespace Game.Passes;

/// The list of the levels of the Battle Pass or another pass, with their rewards. Initially scrolls to the player's level.
public sealed class BattlePassRewardsView : Component, ISmartScrollDataProvider
{
    readonly List<BattlePassRewardsTierView> rows = [];
    IBattlePassManager pass = null!;
    IReadOnlyList<BattlePassLevelDefinition> levels = [];

    public required SmartScroll smartScroll { get; init; }

    public int ItemCount => levels.Count;
    public int PoolSizeForTemplateIndex(int templateIndex) => 12;
    public float GetHeight(int index) => index == 0 ? BattlePassRewardsTierView.FirstHeight : BattlePassRewardsTierView.Height;
    public void FillItem(int index, SceneObject item, int templateIndex) => item.Get<BattlePassRewardsTierView>()!.Init(pass, levels[index]);

    public static BattlePassRewardsView Build(SceneObject place, float bottomPadding)
    {
        var list = place.SmartScroll(spacing: 0, new TemplateInstantiator<Component>(BattlePassRewardsTierView.Build)).Fill();
        (list.bottomPadding, list.displayBuffer) = (bottomPadding, BattlePassRewardsTierView.Height);       // the line of a row extends into the next one
        return place.Add(new BattlePassRewardsView { smartScroll = list });
    }

    public void Init(IBattlePassManager pass)
    {
        this.pass = pass;
        var progression = pass.CurrentCycleDefinition.ProgressionConfig;
        // The repeating final level becomes the last row. Both fields must be set before
        // smartScroll.Init, since FillItem and ItemCount read them.
        levels = [.. progression.LevelDefinitions, progression.RepeatingFinalLevel];
        smartScroll.Init(this);
        var current = pass.GetCurrentLevel();
        // Level 5 scrolls to index 4, level 0 is clamped to index 0, and the final tier in a list
        // of 31 rows gives 30 - 1 = 29.
        smartScroll.ScrollToItem(Math.Max(0, (current.IsFinalTier ? levels.Count - 1 : current.Level) - 1));
    }

    public void Refresh()
    {
        smartScroll.PopulateWithVisible(rows);
        foreach (var row in rows) row.Refresh();
    }
}
