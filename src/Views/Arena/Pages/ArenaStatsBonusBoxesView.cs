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

/// How much stronger a tier makes one's heroes. The raids arena gives no such bonus, and shows none.
public sealed class ArenaStatsBonusBoxesView : Component
{
    [Inject] readonly IInfoTooltipManager tooltipManager = null!;

    public required Button button { get; init; }
    public required Label bonusText { get; init; }

    public static ArenaStatsBonusBoxesView Build(SceneObject root)
    {
        var area = root.Child("Box").Add(new TouchArea()).Fill();
        area.Icon("bonus", 44).Left(x: 4);
        return root.Add(new ArenaStatsBonusBoxesView
        {
            button = area.Clickable().Peeks(),
            bonusText = area.Text("", Letters.Bright(25)).Aligned(Align.Start).Left(90, 40, x: 52),
        });
    }

    public void Init(ITierConfig? tier)
    {
        var percentage = (int)MathF.Round(((tier?.ModifierMultiplier ?? 1) - 1) * 100);
        bonusText.Text = $"{percentage}".InPercent();
    }

    protected override void OnCreate() => button.Clicked += () => tooltipManager.ShowTooltipUsingPayload(new(Object, new()
    {
        Title = "Arena.Bonus.TooltipTitle".Translate(),
        Description = "Arena.Bonus.TooltipDescription".Translate(),
        TitleImage = new IconPicture("bonus"),
    }));
}
