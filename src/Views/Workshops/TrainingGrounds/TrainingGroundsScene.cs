using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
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

    /// Where the places stand, as shares of the yard.
    static readonly Vector2[] places = [new(.25f, 5 / 6f), new(.75f, 5 / 6f), new(.5f, .5f), new(.25f, 1 / 6f), new(.75f, 1 / 6f)];

    [Scene(Name)]
    public static TrainingGroundsScreenView Build(SceneObject root)
    {
        root.Fill();
        root.Landscape("training-yard").Solid();
        root.HeadShade();
        root.Purse([TopPanelCurrency.Diamond]);
        var yard = root.Child("Room").Tall(712, top: Head, bottom: 6).Child("Yard").Center(712, 3 * TrainingGroundSlotView.Height).Shrinks();
        var slots = places.Select((share, place) => At(TrainingGroundSlotView.Build(yard, place), share)).ToArray();
        var back = root.BackButton();
        root.PageTitle("TrainingGrounds.Title").AutoSize(24);
        var help = root.HelpButton();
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
    }

    static TrainingGroundSlotView At(TrainingGroundSlotView slot, Vector2 share)
    {
        slot.Object.AnchorMin = slot.Object.AnchorMax = share;
        return slot;
    }
}
