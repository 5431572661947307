/*
 * Lays out the screen on which the pillars stand side by side, and gives its parts to
 * PillarsOfPowerView, which handles the clicks on the screen's buttons. The pillars build
 * themselves through PowerPillarView.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Bars;
using Game.Characters;
using Game.Currencies;
using Game.Kit;

namespace Game.Pillars;

/// Creates the screen with the four pillars of power, one for each class. There, the player spends medals to strengthen all heroes of a class.
public static class PillarsOfPowerScene
{
    public const string Name = "PillarsOfPowerScene";
    const float HallWidth = 704, HallHeight = 800, Top = 150, Foot = 116;

    /// <summary>
    /// The upgrade popup uses this list for its currency panel too, so a change here shows in both
    /// places.
    /// </summary>
    internal static readonly TopPanelCurrency[] Medals =
        [TopPanelCurrency.BronzePillarsCurrency, TopPanelCurrency.SilverPillarsCurrency, TopPanelCurrency.GoldPillarsCurrency];

    [SceneBuilder(Name)]
    public static PillarsOfPowerView Build(SceneObject root)
    {
        root.Landscape("hall").BlockTouches();
        root.TopShade();
        root.SceneTitle("Kingdom.StructurePillars");
        var hall = root.Child("Hall").FullHeight(HallWidth, Top, Foot).Child("Pillars").Place(new(.5f, .3f), HallWidth, HallHeight, x: 0, y: 0).Shrinks();
        // The pillars follow the values of the enum, in their numeric order. The count goes into
        // the division of the hall, so a new class gets a pillar without a change here.
        var classes = Enum.GetValues<CharacterClasses>();
        return root.Add(new PillarsOfPowerView
        {
            backButton = root.BackButton(),
            infoButton = root.HelpButton(),
            pillars =
                [.. classes.Select((characterClass, index) =>
                    PowerPillarView.Build(hall.Child($"{characterClass}").Part(index, of: classes.Length), characterClass))],
            mainCtaButton = root.ActionButton("Pillars.GetMedals", Palette.Yellow, textSize: 36).AsDefault().Bottom(400, 92, y: 16),
            currencyPanel = root.CurrencyPanel(right: Medals),
        });
    }
}
