/*
 * Builds and runs the panel that stands in for the guild content while guilds are locked. The
 * scene builder lays out a landscape, a title and a card, and hands the card's changing parts to
 * the view. The view refreshes them when it is enabled and after each structure upgrade, since an
 * upgrade can change both the unlock text and whether the hall can be built. The picture draws the
 * landscape in colour with the hall greyed on top.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art.Landscapes;
using Game.Bars;
using Game.Campaign;
using Game.Currencies;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Guilds.Hall;

/// Explains how guilds are unlocked. When the guild hall can be built, shows a button that leads to it.
public sealed class GuildLockedScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly IUnlockConditionsManager unlockConditionsManager = null!;
    [Inject] readonly IEmpireManager empire = null!;
    [Inject] readonly IEmpireConfigProvider kingdom = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required SpriteGraphic card { get; init; }
    public required Label lockedText { get; init; }
    public required ActionButton goButton { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    public override bool ShouldHideMainTabBar => false;

    /// <summary>
    /// Looked up at each use, so the refresh and a later click both ask for the manager's present
    /// state.
    /// </summary>
    IStructureManager Hall => empire.GetOrCreateStructureManager(kingdom.GuildHallInstance);

    protected override void OnCreate()
    {
        goButton.Clicked += () =>
        {
            // Checked again at the click, because the prerequisites may have changed since the
            // last refresh.
            if (Hall.IsMeetingStructurePrerequisitesForNextLevel)
                signals.TryFire(new FocusOnStructureInstanceSignal(Hall.Instance, guidanceType: StructureGuidanceType.Upgrade));
        };
    }

    protected override void OnEnable()
    {
        // Listens only while the panel is on; the direct call below catches up on upgrades that
        // happened before.
        ListenWhileOn<EmpireStructureUpgradedSignal>(RefreshView);
        RefreshView();
    }

    void RefreshView()
    {
        lockedText.RichText = unlockConditionsManager.LockedFeatureTooltipText(UnlockItemType.Guilds) ?? "";
        // Once guilds are unlocked the button is hidden without asking the hall. The result also
        // sets the card's height below.
        var canBuild = goButton.Object.SetActiveState(!unlockConditionsManager.IsUnlocked(UnlockItemType.Guilds)
            && Hall.IsMeetingStructurePrerequisitesForNextLevel);
        card.Top(600, canBuild ? 300 : 206, y: 20);               // the card needs less height without the button
    }
}

public static class GuildLockedScreenScene
{
    public const string Name = "GuildLockedScreenScene";

    [SceneBuilder(Name)]
    public static GuildLockedScreenView Build(SceneObject root)
    {
        root.Paint(new LockedGuildHallPicture()).FillWindow().BlockTouches();
        var lower = root.Child("Lower").Fill(sides: 0, top: 690, bottom: 0);
        lower.BigTitle("LiveEvents.Guild.Tab.Guild", size: 93, arch: 8).Top(600, 140, y: -150);
        // From the card's top, the hint takes 52 to 128 and the unlock text 132 to 180, so both
        // fit into the lower height of 206.
        var card = lower.Card();
        card.Icon("lock", 92).Top(y: -46);
        card.Text("Guilds.LockedHint", TextStyles.Body(27)).Wrapped().AutoSize(19).Top(530, 76, y: 52);
        return root.Add(new GuildLockedScreenView
        {
            card = card,
            lockedText = card.Text("", TextStyles.Strong(29)).Rich().Wrapped().AutoSize(20).Top(530, 48, y: 132),
            goButton = card.ActionButton("General.Go", Palette.Yellow, textSize: 36).AsDefault().Bottom(240, 92, y: 26),
            currencyPanel = root.CurrencyPanel(right: [TopPanelCurrency.Gold, TopPanelCurrency.Diamond]),
        });
    }
}

/// The picture of the locked guild hall in grey.
sealed record LockedGuildHallPicture : StaticSprite
{
    /// <summary>
    /// Each row gives one output channel from red, green, blue, alpha and an offset. White becomes
    /// .90, .88, .98 and black .04, .04, .06, a slightly bluish grey; the last row leaves alpha
    /// unchanged.
    /// </summary>
    static readonly SKColorFilter grey =
        SKColorFilter.CreateColorMatrix([.26f, .5f, .1f, 0, .04f, .24f, .5f, .1f, 0, .04f, .26f, .52f, .14f, 0, .06f, 0, 0, 0, 1, 0]);
    static readonly LandscapePicture land = new("guild");

    public override float Margin => 0;
    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        // The filter takes effect when the layer is restored, so it touches only what is drawn
        // after SaveLayer: a copy of the landscape reduced to the hall. This grey hall then covers
        // the coloured one from the first pass.
        using var paint = new SKPaint { ColorFilter = grey };
        using (new SKAutoCanvasRestore(canvas)) land.Draw(canvas, size);
        canvas.SaveLayer(paint);
        (land with { Layers = [.. land.ReadLayers().Where(layer => layer is PlacedProp { Name: "guildhall" })] }).Draw(canvas, size);
        canvas.Restore();
    }
}
