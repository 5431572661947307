/*
 * Builds the object tree of the fusion screen and hands its parts to FusionScreenView. The upper
 * part holds the halls, the main hero, the texts and the event's tags; the lower one holds a sheet
 * with the scrolling recipe list and, over the same area, the hero selection. Nothing here depends
 * on the event: texts start empty and the view fills them, switches the halls and creates the
 * recipe rows when it refreshes.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Altars;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Timers;

namespace Game.Fusion;

public static class FusionScene
{
    public const string Name = "FusionScene";

    const float SheetShare = .5f;

    [SceneBuilder(Name)]
    public static FusionScreenView Build(SceneObject root)
    {
        root.BackgroundBelowScene();
        var scene = root.Child("Scene");
        // Both halls are built up front and fill the same place. The dragon hall starts hidden,
        // and the view then keeps exactly one of them active, depending on the kind of fusion.
        var (heroHall, dragonHall) = (scene.Child("HeroHall").Fill(), scene.Child("DragonHall").Fill().Hidden());
        heroHall.AltarHall();
        dragonHall.DragonHall();
        scene.TopShade();
        root.CurrencyPanel(right: [TopPanelCurrency.Gold]);
        var stage = scene.Child("Stage").Bottom(720, 700).Shrinks();
        stage.Paint(new Glow(0xFFF6C0, .7f)).Bottom(620, 620, y: 20).Pulses(pause: 0);
        var prize = AscensionAltarHeroHolder.Build(stage, width: 300, scale: 2.3f).Move(y: 150);
        prize.showClass = false;
        // The row holds the "only once" tag and the countdown, in the order of their creation. The
        // view switches each on or off separately: the tag is hidden for unlimited events, the
        // countdown for events without an end time.
        var news = scene.Child("News").Add(new Row { Spacing = 12, FitsContent = true }).TopLeft(0, 48, x: 20, y: 107);
        var once = news.Tag("Fusion.OnlyOnce", Palette.Purple);
        var help = scene.HelpButton();
        help.Object.Name = "Help";

        var lower = root.Child("Lower");
        // Scene and Lower get their areas from this layout, so they aren't placed by hand. Share
        // gives the sheet half.
        root.Add(new VerticalSplitLayout { Upper = scene, Lower = lower, Share = SheetShare, SideBySideBottomShare = .08f });
        var sheet = lower.Frame().BlockTouches();
        sheet.FullHeight(693, bottom: 12);
        // Scrolls has to be part of this chain, because the Scroll is fetched from the same object
        // below and the view uses it as the parent of the recipe rows.
        var list = sheet.SunkField().Fill(inset: 16).Viewport().Fill(inset: 6).Column(spacing: 14, ends: 10).Scrolls();

        return root.Add(new FusionScreenView
        {
            backButton = scene.BackButton(),
            infoButton = help,
            heroHall = heroHall,
            dragonHall = dragonHall,
            prize = prize,
            titleText = stage.Text("", TextStyles.Title(50)).AutoSize(28).Bottom(520, 66, y: 58),
            descriptionText = stage.Text("", TextStyles.Bright(23)).Wrapped().AutoSize(16).Bottom(620, 50, y: 8),
            subtitleObject = once.Object,
            timer = news.Countdown(),
            recipeList = list.Object.Get<Scroll>()!,
            heroSelection = Selection(sheet.Child("Selection").Fill().Hidden()),
        });
    }

    /// <summary>
    /// Builds the panel for choosing a hero. Its parent is hidden at first and fills the sheet, so
    /// opening it covers the recipes, and the screen's back action hides it again before the screen
    /// itself can close.
    /// </summary>
    static FusionHeroListView Selection(SceneObject parent)
    {
        parent.Frame().BlockTouches().Fill();
        var more = parent.IconButton("plus", Palette.Green, iconSize: 36).TopRight(66, 66, x: -84, y: 16);
        more.Object.Name = "GetMore";
        return parent.Add(new FusionHeroListView
        {
            allHeroesTitleText = parent.Text("", TextStyles.Strong(32)).Aligned(Align.Start).AutoSize(20).TopLeft(500, 50, x: 26, y: 24),
            getMoreButton = more,
            closeHeroSelectionButton = parent.CloseButton(),
            allHeroesVisuals = parent.HeroGrid(width: 646, onParchment: true, bottomPadding: 16).FullHeight(646, top: 92, bottom: 18),
        });
    }
}
