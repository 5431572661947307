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

namespace Game.Arena.Pages;

/// The bonus that a tier gives to the player's heroes. Hidden in the raids arena, which has none.
public sealed class ArenaStatsBonusBoxesView : Component
{
    public const float NamedWidth = 240;

    [Inject] readonly IInfoTooltipManager tooltipManager = null!;

    public required Button button { get; init; }
    public required Label bonusText { get; init; }

    /// True to show the name of the bonus that the arena tier gives to the player's heroes, before its value.
    public bool IsNamed { get; init; }

    public static ArenaStatsBonusBoxesView Build(SceneObject root, bool isNamed = false)
    {
        var area = root.Child("Box").Add(new TouchArea()).Fill();
        area.Icon("bonus", 44).Left(x: 4);
        return root.Add(new ArenaStatsBonusBoxesView
        {
            button = area.Clickable().WithHoverTooltip(),
            bonusText = area.Text("", TextStyles.Bright(25)).Aligned(Align.Start).AutoSize(16).Left(isNamed ? NamedWidth : 90, 40, x: 52),
            IsNamed = isNamed,
        });
    }

    public void Init(ITierConfig? tier)
    {
        var percentage = (int)MathF.Round(((tier?.ModifierMultiplier ?? 1) - 1) * 100);
        bonusText.Text = (IsNamed ? $"{"Arena.Bonus.TooltipTitle".Translate()}  " : "") + $"{percentage}".InPercent();
    }

    protected override void OnCreate() => button.Clicked += () => tooltipManager.ShowTooltipUsingPayload(new(Object, new()
    {
        Title = "Arena.Bonus.TooltipTitle".Translate(),
        Description = "Arena.Bonus.TooltipDescription".Translate(),
        TitleImage = new IconPicture("bonus"),
    }));
}
