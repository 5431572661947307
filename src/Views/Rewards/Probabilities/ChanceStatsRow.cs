/*
 * Shows one result of a random draw: a reward cell or an icon, then the description and the
 * chance. LoadRow sets or clears each part, so a row can be loaded again without traces of its
 * previous content.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Pictures;

namespace Game.Rewards.Probabilities;

/// A possible reward with its probability.
public sealed class ChanceStatsRow : Component
{
    public required RewardCell cell { get; init; }
    public required SpriteGraphic ground { get; init; }
    public required SpriteGraphic picture { get; init; }
    public required Label descriptionText { get; init; }
    public required Label chanceText { get; init; }
    public required Label originalChanceText { get; init; }

    public void LoadRow(ChanceStatsCellViewModel row)
    {
        // The actual reward takes precedence. A reference reward is shown without stars and level.
        if (row.Reward is { } reward) cell.LoadReward(reward, new() { hideAmount = true });
        else if (row.ReferenceReward is { } reference)
            cell.LoadReward(reference, new() { hideAmount = true, forceHideStars = true, shouldShowCharacterLevel = false });
        else cell.ClearReward();
        // The icon replaces the reward cell, so this must run after the cell was loaded or
        // cleared.
        if (picture.Object.SetActiveState(cell.Reward is null)) picture.ShowIcon(row.Sprite ?? RewardUtils.Placeholder);
        if (ground.Object.SetActiveState(cell.Reward is null && row.Rarity is not null))
            ground.Show(new RewardCellBackground(Palette.Rarity(row.Rarity!.Value), Gems: row.Rarity));
        // On a rarity background the icon shrinks, from 64 to about 50, so that a rim of the
        // background stays visible.
        picture.Object.Scale = new(ground.Object.ActiveSelf ? .78f : 1);

        descriptionText.RichText = row.Text;
        chanceText.Text = row.Format(row.Chance);
        chanceText.Style = chanceText.Style with { Color = row.Change switch { > 0 => Palette.Better, < 0 => Palette.Worse, _ => Palette.Reading } };
        // A changed chance moves to y 12, to make room for the original chance at y -20.
        chanceText.Right(x: -16, y: row.Change == 0 ? 0 : 12);
        // OriginalChance must have a value whenever Change isn't 0, or this throws.
        originalChanceText.Text = row.Change == 0 ? "" : row.Format(row.OriginalChance!.Value);
    }
}
