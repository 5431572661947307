using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Heroes.Lists;
using Game.Kit;

namespace Game.Workshops.TrainingGrounds;

public static class TrainingGroundsScene
{
    public const string Name = "TrainingGroundsScene";

    const float Head = 92;

    /// Where the places stand, as shares of the yard: in a column as dots on dice, and in two rows where the window has room.
    static readonly Vector2[] places = [new(.25f, 5 / 6f), new(.75f, 5 / 6f), new(.5f, .5f), new(.25f, 1 / 6f), new(.75f, 1 / 6f)];
    static readonly Vector2[] broadPlaces = [new(1 / 6f, .75f), new(.5f, .75f), new(5 / 6f, .75f), new(1 / 3f, .25f), new(2 / 3f, .25f)];

    [Scene(Name)]
    public static TrainingGroundsScreenView Build(SceneObject root)
    {
        root.Fill();
        root.Landscape("training-yard").Solid();
        root.HeadShade();
        root.Purse([TopPanelCurrency.Diamond]);
        var room = root.Child("Room");
        var yard = room.Child("Yard");
        yard.Add(new FitInside { Most = 1.4f });
        TrainingGroundSlotView[] slots = [.. places.Select((_, place) => TrainingGroundSlotView.Build(yard, place))];
        Arrange(isBroad: false);
        room.Broad(712, top: Head, bottom: 6, broad: 1480, changed: Arrange);
        var back = root.BackButton();
        root.PageTitle("TrainingGrounds.Title").AutoSize(24);
        var help = root.Child("Corners").Fill().FromEdgeToEdge().HelpButton();
        help.Object.Name = "Help";

        var choice = root.Child("Selection").Fill().Hidden();
        var elsewhere = choice.Child("Elsewhere").Add(new TouchArea()).Fill();
        var sheet = choice.Child("Lower").HeightShare(0, .62f).SlidesIn().Frame().Solid().Tall(704, bottom: 8);
        return root.Add(new TrainingGroundsScreenView
        {
            backButton = back,
            infoButton = help,
            slotViews = slots,
            heroSelection = choice,
            allHeroesBlockingButton = elsewhere.Touchable(),
            allHeroesVisuals = sheet.HeroGrid(width: 660, onParchment: true, bottomPadding: 16).Tall(660, top: 24, bottom: 20),
        });

        void Arrange(bool isBroad)
        {
            if (isBroad) yard.Center(3 * 356, 2 * TrainingGroundSlotView.Height);
            else yard.Center(2 * 356, 3 * TrainingGroundSlotView.Height);
            foreach (var (slot, share) in slots.Zip(isBroad ? broadPlaces : places)) slot.Object.AnchorMin = slot.Object.AnchorMax = share;
        }
    }
}
