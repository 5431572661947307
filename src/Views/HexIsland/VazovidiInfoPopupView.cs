/*
 * Builds and runs a popup with three pages of text behind tabs. VazovidiInfoScene.Build creates
 * the layout with an empty label; OnEnable then fills in the first page, and each change of tab
 * calls Show with the new index.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;

namespace Game.HexIsland;

/// Explains the hex island with its towers and bosses.
public sealed class VazovidiInfoPopupView : ModalPopup, IUIControllerViewVoidPayload
{
    /// <summary>
    /// The index of a tab selects its text, so the order must match the tabs in
    /// VazovidiInfoScene.Build.
    /// </summary>
    static readonly string[] texts = ["Vazovidi.Info.Overview", "Vazovidi.Info.TowerStages", "Vazovidi.Info.BossStages"];

    public required Tabs tabs { get; init; }
    public required Label body { get; init; }
    public required Column scrollView { get; init; }

    protected override void OnCreate() => tabs.Changed += Show;

    /// Shows the first page each time the popup that explains the hex island opens.
    protected override void OnEnable()
    {
        tabs.Chosen = 0;
        // Called directly, so that the text is filled in even if the first tab was already chosen.
        Show(0);
    }

    void Show(int page)
    {
        body.Text = texts[page].Translate();
        // Otherwise a new page could open at the position to which the previous one was scrolled.
        scrollView.ShowFromTop();
    }
}

public static class VazovidiInfoScene
{
    public const string Name = "VazovidiInfoScene";
    /// <summary>
    /// The text wraps at 640 - 2 * 44 = 552, the width between the side margins.
    /// </summary>
    const float Width = 640, Side = 44;

    [SceneBuilder(Name)]
    public static VazovidiInfoPopupView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var (sheet, tabs) = root.Child("Page").Center(Width, 640).Sheet("Faction.MysteryIsland", "Vazovidi.TowerStage", "Vazovidi.BossStage");
        sheet.Fill();
        var column = sheet.Viewport().Fill(sides: Side, ends: 36).Column(spacing: 0, ends: 4).Scrolls();
        return root.Add(new VazovidiInfoPopupView
        {
            background = backdrop.Touchable(),
            closeButton = sheet.CloseButton(),
            tabs = tabs,
            body = column.Text("", TextStyles.Body(27)).Wrapped().Aligned(Align.Start, Align.Start).Center(Width - 2 * Side),
            scrollView = column,
        });
    }
}
