/*
 * Builds the object tree of the training grounds and returns the screen view that controls it. The
 * yard holds five places, which Arrange positions according to the shape of the window, and a
 * hidden panel holds the list of heroes. All behaviour after building lies in the views, apart
 * from this rearranging.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Game.Art;
using Game.Art.Landscapes;
using Game.Bars;
using Game.Currencies;
using Game.Heroes.Lists;
using Game.Kit;

namespace Game.Workshops.TrainingGrounds;

public static class TrainingGroundsScene
{
    public const string Name = "TrainingGroundsScene";

    /// <summary>
    /// A place is 340 wide, so a PlaceWidth of 356 leaves gaps of 16 between columns.
    /// </summary>
    const float Head = 92, PlaceWidth = 356, Largest = 1.25f;

    /// The positions of the training places as shares of the area, for upright and wide windows.
    static readonly Vector2[] places = [new(.25f, 5 / 6f), new(.75f, 5 / 6f), new(.5f, .5f), new(.25f, 1 / 6f), new(.75f, 1 / 6f)];
    /// <summary>
    /// Uses the same indices as the upright positions, so both arrays need the same length. The
    /// lower count of two is centred between the three of the other row.
    /// </summary>
    static readonly Vector2[] widePlaces = [new(1 / 6f, .75f), new(.5f, .75f), new(5 / 6f, .75f), new(1 / 3f, .25f), new(2 / 3f, .25f)];

    [SceneBuilder(Name)]
    public static TrainingGroundsScreenView Build(SceneObject root)
    {
        var background = root.Landscape("training-yard").BlockTouches();
        root.TopShade();
        root.CurrencyPanel([TopPanelCurrency.Diamond]);
        var yard = root.Child("Room").FullHeight(0, top: Head, bottom: 6).FromEdgeToEdge().Child("Yard");
        yard.Add(new FitParentScaler { Margin = 4, MaxScale = Largest });
        var slots = places.Select((_, index) => TrainingGroundSlotView.Build(yard, index)).ToArray();
        // Arrange is called only through this observer, which thus also gives the yard its size
        // and the places their anchors.
        yard.Add(new WideWindowObserver { Changed = Arrange });
        var back = root.BackButton();
        root.PageTitle("TrainingGrounds.Title").AutoSize(22).TopLeft(330, 69, x: 104, y: 19);
        var help = root.HelpButton().TopRight(x: -206, y: 19);                 // beside the top bar, since the yard fills the rest
        help.Object.Name = "Help";

        var choice = root.Child("Selection").Fill().Hidden();
        // Fills the window around the sheet, so that a click beside the list closes it. The sheet
        // blocks touches to keep its own clicks from doing so.
        var elsewhere = choice.Child("Elsewhere").Add(new TouchArea()).FillWindow();
        var sheet = choice.Child("Lower").HeightShare(0, .62f).SlidesIn().Frame().BlockTouches().FullHeight(704, bottom: 8);
        return root.Add(new TrainingGroundsScreenView
        {
            backButton = back,
            infoButton = help,
            slotViews = slots,
            heroSelection = choice,
            allHeroesBlockingButton = elsewhere.Touchable(),
            allHeroesVisuals = sheet.HeroGrid(width: 660, onParchment: true, bottomPadding: 16).FullHeight(660, top: 24, bottom: 20),
        });

        void Arrange(bool isWide)
        {
            // in each landscape, the decorations are beside the places
            background.Show(new LandscapePicture(isWide ? "training-yard-wide" : "training-yard"));
            var (columns, rows) = isWide ? (3, 2) : (2, 3);
            // Gives 1068 by 848 in wide windows and 712 by 1272 in upright ones, before the scaler
            // fits the yard into its parent.
            yard.Center(columns * PlaceWidth, rows * TrainingGroundSlotView.Height);
            foreach (var (index, slot) in slots.Index()) slot.Object.AnchorMin = slot.Object.AnchorMax = (isWide ? widePlaces : places)[index];
        }
    }
}
