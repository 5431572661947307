using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Pictures;
using Infrastructure.Wiring;

namespace Game.Rewards.Probabilities;

/// One thing that may come: what it is, and how likely.
public sealed class ChanceStatsRow : Component
{
    [Inject] readonly RewardDetails details = null!;

    PlayerReward? reference;

    public required RewardCell cell { get; init; }
    public required Painting picture { get; init; }
    public required Button pictureButton { get; init; }
    public required Label descriptionText { get; init; }
    public required Label chanceText { get; init; }
    public required Label originalChanceText { get; init; }

    public void LoadRow(ChanceStatsCellViewModel row)
    {
        if (row.Reward is { } reward) cell.LoadReward(reward, new() { hideAmount = true });
        else cell.ClearReward();

        reference = row.ReferenceReward;
        picture.Object.SetActive(row.Reward is null);
        picture.Show(reference is not null ? RewardUtils.RewardToSprite(reference) : new IconPicture(row.Sprite ?? RewardUtils.Placeholder));
        picture.IsTouchTarget = reference is not null;

        descriptionText.RichText = row.Text;
        chanceText.Text = row.Format(row.Chance);
        chanceText.Style = chanceText.Style with { Color = row.Change switch { > 0 => Palette.Better, < 0 => Palette.Worse, _ => Palette.Reading } };
        chanceText.Right(x: -16, y: row.Change == 0 ? 0 : 12);
        originalChanceText.Text = row.Change == 0 ? "" : row.Format(row.OriginalChance!.Value);
    }

    protected override void OnCreate() => pictureButton.Clicked += () =>
    {
        if (reference is not null) details.Show(reference, picture.Object);
    };
}
