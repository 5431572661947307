using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Infrastructure.Localization;

namespace Game.HexIsland;

/// How the island works, its towers and its bosses.
public sealed class VazovidiInfoPopupView : ListPopup, IUIControllerViewVoidPayload
{
    static readonly string[] texts = ["Vazovidi.Info.Overview", "Vazovidi.Info.TowerStages", "Vazovidi.Info.BossStages"];

    public required Tabs tabs { get; init; }
    public required Label body { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        tabs.Changed += Show;
    }

    /// It always opens with the first page.
    protected override void OnEnable()
    {
        base.OnEnable();
        tabs.Chosen = 0;
        Show(0);
    }

    void Show(int page) => body.Text = texts[page].Translate();
}

public static class VazovidiInfoScene
{
    public const string Name = "VazovidiInfoScene";

    [Scene(Name)]
    public static VazovidiInfoPopupView Build(SceneObject root)
    {
        var veil = root.Fill().Veil();
        var (sheet, tabs) = root.Child("Page").Center(640, 640).Sheet("Faction.MysteryIsland", "Vazovidi.TowerStage", "Vazovidi.BossStage");
        sheet.Fill();
        return root.Add(new VazovidiInfoPopupView
        {
            background = veil.Touchable(),
            closeButtons = [sheet.CloseButton()],
            tabs = tabs,
            body = sheet.Text("", Letters.Body(27)).Wrapped().AutoSize(19).Aligned(Align.Start).Fill(sides: 44, ends: 40),
        });
    }
}

sealed class VazovidiInfoUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<VazovidiInfoPopupView, VoidPayload>(deps), IRoute<ShowVazovidiInfoSignal>
{
    public override string SceneName => VazovidiInfoScene.Name;
    public Task Open(ShowVazovidiInfoSignal signal) => Show(default);
}
