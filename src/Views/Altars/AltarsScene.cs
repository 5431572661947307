/*
 * Assembles the altar screen and hands its parts to a new AltarsView, which fills and switches
 * them from then on. Both public builders lead to the private Build. The scene with the
 * AltarSacrificeView is the upper part, the tabbed sheet the lower one. On the sheet, the offering
 * and the dead end are alternatives, of which AltarsView shows one; within the offering, the hero
 * list, the potions and the shards take turns in the same area.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Widgets.Badges;

namespace Game.Altars;

/// Creates the altar screens, on which the player upgrades heroes and dragons. The two screens only differ in tabs and background.
public static class AltarsScene
{
    public const string Name = "AltarsScene", DragonsName = "DragonAltarsScene";

    /// <summary>
    /// ListTop and ListEnd are common to the hero list, the potions and the shards, so that one can
    /// replace another in exactly the same space.
    /// </summary>
    const float SheetShare = .47f, ListTop = 78, ListEnd = 140;

    [SceneBuilder(Name)]
    public static AltarsView Build(SceneObject root)
    => Build(root, isDragonAltar: false, "General.Level", "General.Rank", "Altars.Ascension", "HeroCard.Abilities");

    [SceneBuilder(DragonsName)]
    public static AltarsView BuildForDragons(SceneObject root) => Build(root, isDragonAltar: true, "General.Level", "General.Rank", "HeroCard.Abilities");

    /// <summary>
    /// `tabNames` must have the order of the altars from AltarDependencies.CreateAltars, because
    /// AltarsView finds a tab's altar by the tab's index. A different order would open the wrong
    /// altar.
    /// </summary>
    static AltarsView Build(SceneObject root, bool isDragonAltar, params string[] tabNames)
    {
        root.BackgroundBelowScene();
        var scene = root.Child("Scene");
        if (isDragonAltar) scene.DragonHall();
        else scene.AltarHall();
        scene.TopShade();
        var stage = AltarSacrificeView.Build(scene);

        var lower = root.Child("Lower");
        root.Add(new VerticalSplitLayout { Upper = scene, Lower = lower, Share = SheetShare, SideBySideBottomShare = .08f });
        var (sheet, tabs) = lower.Sheet(tabNames);
        sheet.FullHeight(693, bottom: 12);
        foreach (var name in tabs.Object.GetAll<Label>(includeInactive: true)) name.AutoSize(16);
        var offering = sheet.Child("Offering").Fill();
        // Hidden and with an empty speech bubble at first; AltarsView fills in the reason once an
        // upgrade is blocked.
        var deadEnd = sheet.Child("DeadEnd").Center(640, 540).Shrinks(margin: 24).Hidden();
        deadEnd.Figure("osric", height: 220).Move(y: 128);
        deadEnd.Speech("", Side.Down, out var deadEndText).Top(600, 130);
        var help = scene.HelpButton();
        help.Object.Name = "Help";

        // The badges are created one per tab and in tab order, as AltarsView pairs them with the
        // altars by position. The currency panel starts with gold alone, and
        // AltarCurrencyPresenter adds what the altar consumes.
        return root.Add(new AltarsView
        {
            isDragonAltar = isDragonAltar,
            stage = stage,
            tabs = tabs,
            tabBadges = [.. tabNames.Select((_, index) => tabs[index].Badges().Move(y: 10))],
            backButton = scene.BackButton(),
            infoButton = help,
            currencyPresenter = root.Add(new AltarCurrencyPresenter { topPanel = root.CurrencyPanel(right: [TopPanelCurrency.Gold]) }),
            hideOnDeadEnd = offering,
            stepGuideText = offering.Text("", TextStyles.Strong(28)).AutoSize(18).Top(620, 44, y: 30),
            list = offering.Add(new AltarCharacterGrid
            {
                allHeroesVisuals = offering.HeroGrid(width: 646, onParchment: true, bottomPadding: 16),
                top = ListTop,
                end = ListEnd
            }),
            potionsDisplay = AscensionPotionsDisplayView.Build(offering.SunkField().FullHeight(646, ListTop, ListEnd)),
            shardsDisplay = DragonShardsView.Build(offering.SunkField().FullHeight(646, ListTop, ListEnd)),
            actionView = AltarActionView.Build(offering, pickerTop: ListTop),
            showOnDeadEnd = deadEnd,
            deadEndText = deadEndText,
            deadEndButton = deadEnd.ActionButton("HeroCard.RankUp", Palette.Yellow, textSize: 42).AsDefault().Bottom(460, 110, y: 10),
        });
    }
}
