/*
 * Builds and updates one row that compares a value now with its value after an upgrade. Build
 * places the row by its index and fills the required members, UpdateDisplay can then be called as
 * often as the values change, and a click on the row explains the value in a tooltip.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.DailyDiamonds;

/// Compares a value before and after an upgrade.
public sealed class GenericUpgradeComponentView : Component
{
    /// <summary>
    /// Both the height of a row and the distance between rows, so that they stack without gaps.
    /// </summary>
    const float Height = 52;

    [Inject] readonly IInfoTooltipManager tooltips = null!;

    public required string title { get; init; }
    public required string explanation { get; init; }
    public required string icon { get; init; }
    public required Button titleButton { get; init; }
    public required Label baseValueText { get; init; }
    public required Label upgradedValueText { get; init; }
    public required SceneObject upgradeArrow { get; init; }

    public static GenericUpgradeComponentView Build(ISceneElement parent, string title, string explanation, string icon, int index)
    {
        // The index counts from 0 at the top: index 2 gives y = 10 + 2 * 52 = 114.
        var row = parent.Child(title).Add(new TouchArea()).TopLeft(420, Height, x: 16, y: 10 + index * Height);
        row.Icon(icon, 42).Left(42, 42, x: 2);
        row.Text(title, TextStyles.Quiet(23)).Aligned(Align.Start).AutoSize(15).Left(165, 40, x: 54);
        return row.Object.Add(new GenericUpgradeComponentView
        {
            title = title,
            explanation = explanation,
            icon = icon,
            titleButton = row.Clickable(),
            baseValueText = row.Text("", TextStyles.Strong(25)).AutoSize(16).Left(80, 40, x: 222),
            upgradeArrow = row.Icon("arrow", 24).Left(24, 24, x: 330).Mirrored().Object,
            upgradedValueText = row.Text("", TextStyles.Strong(25) with { Color = Palette.Better }).AutoSize(16).Left(84, 40, x: 334),
        });
    }

    /// Shows a value of the diamond mine, such as its capacity, and the value after an upgrade. upgradedValue is null if the value can't be improved.
    public void UpdateDisplay(int baseValue, int? upgradedValue)
    {
        baseValueText.Text = baseValue.ToGameString();
        // Without an upgraded value the label is emptied and the arrow hidden, which leaves only
        // the current value.
        upgradedValueText.Text = upgradedValue?.ToGameString() ?? "";
        upgradeArrow.SetActive(upgradedValue is not null);
    }

    /// <summary>
    /// The title and explanation are wording keys and are translated at each click. The tooltip
    /// gets this row's object and the same icon as the row.
    /// </summary>
    protected override void OnCreate() => titleButton.Clicked += () => tooltips.ShowTooltipUsingPayload(new(Object, new()
    {
        Title = title.Translate(),
        Description = explanation.Translate(),
        TitleImage = new IconPicture(icon),
    }));
}
