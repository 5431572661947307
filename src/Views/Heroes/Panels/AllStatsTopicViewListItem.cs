/*
 * Shows one stat of a character as a row with an icon, a title and up to three numbers: the value
 * from progression, the bonus on top of it, and the total. Build creates the row with empty
 * numbers, and Init fills them for a character. SetBonusState comes last, because the columns
 * depend on whether any row of the list has a bonus, which the list only knows once it has
 * initialised them all. A click opens a tooltip for the stat.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Heroes.Panels;

public sealed class AllStatsTopicViewListItem : Component
{
    static readonly Vector2 tooltipOffset = new(75, 0);

    [Inject] readonly IInfoTooltipManager tooltips = null!;

    ICharacter? character;

    public required CharacterStatType StatType { get; init; }
    public required Button button { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required Label titleText { get; init; }
    public required Label baseValueText { get; init; }
    public required Label buffValueText { get; init; }
    public required Label totalValueText { get; init; }

    /// <summary>
    /// Reads back the text that Init wrote, so it is only meaningful after Init.
    /// </summary>
    public bool HasBonus => buffValueText.Text != "";

    public static AllStatsTopicViewListItem Build(ISceneElement list, CharacterStatType stat)
    {
        var row = list.ListRow(height: 50);
        return row.Object.Add(new AllStatsTopicViewListItem
        {
            StatType = stat,
            button = row.Touchable().WithClickSound(),
            icon = row.Icon(CharacterStatsConfig.GetStatSprite(stat)!, 38).Left(x: 10, y: 2),
            titleText = row.Text(GameConsts.InfoTooltips.StatTooltipTitle(stat), TextStyles.Body(23)).Aligned(Align.Start).AutoSize(14)
                .Left(235, 44, x: 58, y: 2),
            baseValueText = Number(Palette.Reading),
            buffValueText = Number(Palette.Better).Move(x: -104),
            totalValueText = Number(Palette.Reading),
        });

        Label Number(RgbColor color) => row.Text("", TextStyles.Strong(24) with { Color = color }).Aligned(Align.End).AutoSize(16).Right(98, 44, x: -14, y: 2);
    }

    public void Init(ICharacter characterToSet)
    {
        character = characterToSet;
        // The bonus is what the unfiltered value adds to progression: 100 from progression and 130
        // in total give "100", "+30" and "130". Without a gain the bonus stays empty, which is
        // what HasBonus checks.
        var (own, total) = (character.GetStatValueByType(StatType, StatFilter.Progression), character.GetStatValueByType(StatType));
        (baseValueText.Text, buffValueText.Text, totalValueText.Text) =
            (FormatValue(own), total > own ? $"+{FormatValue(total - own)}" : "", FormatValue(total));
        // Title and icon of the movement row depend on the character's movement type, so they are
        // replaced here. Other rows keep what Build gave them.
        if (StatType != CharacterStatType.MovementRange) return;
        titleText.Text = GameConsts.InfoTooltips.GetMovementTypeDescription(character.MovementType);
        icon.ShowIcon(CharacterStatsConfig.GetMovementSprite(character.MovementType));
    }

    /// <summary>
    /// Takes the state of the whole list rather than the row's own, so that the columns line up.
    /// The bonus sits at -118 and the total at -14, so the base value moves to -222, one more step
    /// of 104 to the left; without bonuses it takes the place of the total.
    /// </summary>
    public void SetBonusState(bool hasAnyBonus)
    {
        buffValueText.Object.SetActive(hasAnyBonus);
        totalValueText.Object.SetActive(hasAnyBonus);
        baseValueText.Right(x: hasAnyBonus ? -222 : -14, y: 2);
    }

    protected override void OnCreate() => button.Clicked += () => tooltips.ShowTooltipUsingPayload(tooltips.CreatePayloadForStat(
        StatType, icon.Picture, icon.Object, titleText.Text, listItems: character?.GetTooltipStatListItems(StatType), offset: tooltipOffset));

    string FormatValue(int value) => value.ToGameString().InPercent(StatType.IsPercentage());
}
