/*
 * Builds the object tree of the party selection and hands its parts to PartySelectionView, which
 * fills them with data. VerticalSplitLayout divides the window between the list and the floor, and
 * PartySelectionLayout rearranges both for wide windows and copies the floor's rectangle to
 * OnFloor. The party, its power and the buttons have fixed positions on a stage of 720 by 643,
 * which is scaled to the room that is left. The order of creation matters, because later children
 * are drawn over earlier ones.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Battles.Surfaces;
using Game.Completion.Actions;
using Game.Currencies;
using Game.Heroes.Displays;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Tutorials.Tags;
using Game.Widgets.Stories;

namespace Game.PartySelection;

public static class PartySelectionScene
{
    /// <summary>
    /// Links the builder below with PartySelectionUIController, which asks for the scene by this
    /// name.
    /// </summary>
    public const string Name = "PartySelectionScene";
    const float StageHeight = 643, Overlap = 43;

    [SceneBuilder(Name)]
    public static PartySelectionView Build(SceneObject root)
    {
        root.Paint(new PageBackground()).BlockTouches().FillWindow();
        var hall = root.Child("Hall").Add(new SpriteGraphic()).ShowBesideList(new("muster") { Zoom = 1.75f }).BlockTouches().FillWindow().Object;
        var list = root.Child("Page");
        var page = list.Child("Middle");
        var heroes = page.HeroGrid(bottomPadding: 90).Fill(sides: 15, top: 114, bottom: 0);
        // Created after the grid in order to lie on top of it.
        page.Fade().DockBottom(120).FromEdgeToEdge();

        var ground = root.Child("Floor");
        root.Add(new VerticalSplitLayout { Upper = list, Lower = ground, Height = StageHeight, MaxShare = .5f, UpperReach = Overlap });
        ground.Paint(new PartyFloorPicture()).BlockTouches().Fill().FromEdgeToEdge();
        var onFloor = root.Child("OnFloor");
        var container = onFloor.Child("Room").Fill();
        root.Add(new PartySelectionLayout
        {
            Hall = hall,
            List = list,
            Heroes = page,
            Floor = ground,
            OnFloor = onFloor,
            Room = container,
            Height = StageHeight
        });
        var stage = container.Child("Stage").Center(720, StageHeight);
        // The limit is the factor by which PartySelectionLayout heightens the floor in wide
        // windows, 643 * 1.35 = 868, so that the stage can grow as much as the floor does.
        stage.Add(new FitParentScaler { MaxScale = PartySelectionLayout.Larger });
        // The row has to be as wide as the stage, because the places in it have fixed positions:
        // the five heroes from x = 75 to 511, the dragon at 632.
        var stands = PartySelectionSlotsContainer.Build(stage.Child("Stands").Top(720, 0, y: 232));
        stage.Child("Party").Top(700, 400, y: 44).Tagged("party");                    // the tagged area includes the power and the class diagram
        var power = stage.Power(TextStyles.Bright(33)).Top(380, 40, y: 381);
        power.Text("General.Power", TextStyles.Pale(23));

        // Shared by the view, which starts the story, and the dialog, which displays it. Two
        // separate instances would leave the dialog without its text.
        var story = new CharacterStoryDialogViewModel();
        var view = root.Add(new PartySelectionView
        {
            story = story,
            title = root.PageTitle("").AutoSize(16).TopLeft(PartySelectionView.WideTitle, 62, x: 104, y: 17),
            subtitle = root.Text("", TextStyles.Bright(21)).Rich().Aligned(Align.Start).AutoSize(15).TopLeft(590, 32, x: 106, y: 76).AtWindowEdge(),
            backButton = root.BackButton(),
            topPanel = root.CurrencyPanel(right: [TopPanelCurrency.Energy]),
            allHeroesVisuals = heroes,
            partySelectionSlotsContainer = stands,
            power = power,
            classDiagram = stage.Paint(new ClassAdvantageDiagram()).TopRight(82, 80, x: -30, y: 356).Clickable(),
            partySummaryRequirementsView = PartySummaryRequirementsView.Build(stage).TopRight(x: -20, y: 388).Hidden(),
            bottomActionsView = stage.BottomActions(),
        });
        root.CharacterStoryDialog(story);                           // the dialog is drawn above everything else
        return view;
    }
}
