/*
 * Shows a number or a level with an icon and answers a click with a tooltip. Init, InitLevel and
 * InitPower each write to the labels and store a delegate in `explain`, so the latest of these
 * calls decides the tooltip. OnClickHandler runs the delegate and shows the payload unless it is
 * null. The click listener is attached only while the component is enabled.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Screens.Tooltips;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Heroes.Displays;

/// A value in the details of a hero or a dragon. A click explains it.
public sealed class CharacterInfoPanelStatCell : Component
{
    [Inject] readonly IInfoTooltipManager tooltipManager = null!;
    Func<InfoTooltipPayload?>? explain;
    SKColor? plainColor;

    public required SpriteGraphic image { get; init; }
    public required Label prefixText { get; init; }
    public required Label mainText { get; init; }
    public required Button button { get; init; }

    public StaticSprite? Image
    {
        get => image.Picture;
        set
        {
            // Null keeps the current picture, so Init without a custom icon doesn't clear the one
            // the cell already has.
            if (value is not null) image.Show(value);
        }
    }

    /// Shows a value, usually that of a stat. Its tooltip is created at each click, since the sources of a stat can change. There is no tooltip if `statType`
    /// is null.
    public void Init(int amount, CharacterStatType? statType, Func<CharacterStatType, StaticSprite?, SceneObject, InfoTooltipPayload>? createTooltipPayload,
        StaticSprite? customIcon = null, SKColor? customColor = null)
    {
        // Captured only once. On later calls the style may already hold a custom color, which
        // would then be mistaken for the plain one and stick to a reused cell.
        plainColor ??= mainText.Style.Color;
        mainText.Text = statType?.IsPercentage() == true ? $"{amount}".InPercent() : amount.ToGameString();
        mainText.Style = mainText.Style with { Color = customColor ?? plainColor.Value };
        Image = customIcon;
        // Image is read at the click, so the tooltip gets the picture shown at that moment. The
        // result is null if either the stat type or the factory is missing.
        explain = () => statType is { } stat ? createTooltipPayload?.Invoke(stat, Image, Object) : null;
    }

    /// <summary>
    /// Uses both labels for numbers: level 12 of 40 puts "12" in the prefix and "40" in the main
    /// text.
    /// </summary>
    public void InitLevel(int level, int maxLevel, int experienceGained, int experienceNeeded, bool isDragon)
    {
        (prefixText.Text, mainText.Text) = ($"{level}", $"{maxLevel}");
        var (gained, needed) = (experienceGained.InFull(), experienceNeeded.InFull());
        // Below the maximum level the footer shows the progress, for example 1200 gained and 3000
        // needed; at the maximum it is empty. The text is composed here and not at the click, so
        // new experience needs another InitLevel call.
        var footer = level < maxLevel ? $"{"Consumables.Tooltip.YouHave".Translate().With(':')} {gained}/{needed}" : "";
        explain = () => isDragon
            ? GetInfoTooltipPayload("HeroCard.DragonLevel".Translate(), "HeroCard.DragonLevel.Description".Translate(), footer)
            : GetInfoTooltipPayload("General.Level".Translate(), "HeroCard.Level.Description".Translate(), footer);
    }

    public void InitPower(int power, bool isDragon)
    {
        mainText.Text = power.ToGameString();
        explain = () => isDragon
            ? GetInfoTooltipPayload("HeroCard.DragonPower".Translate(), "HeroCard.Power.Description.Dragon".Translate())
            : GetInfoTooltipPayload("General.Power".Translate(), "HeroCard.Power.Description".Translate());
    }

    public InfoTooltipPayload GetInfoTooltipPayload(string title, string description, string footer = "")
        => new(Object, new() { Title = title, Description = description, TitleImage = Image, FooterLeftText = footer });

    public void OnClickHandler()
    {
        if (explain?.Invoke() is { } payload) tooltipManager.ShowTooltipUsingPayload(payload);
    }

    protected override void OnEnable() => ListenWhileOn(() => button.Clicked += OnClickHandler, () => button.Clicked -= OnClickHandler);
}
