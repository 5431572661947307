/*
 * Lays out one kind of screen for three buildings. The three annotated builders pass their
 * building type to Build, which puts a room with a worker into an upper part and a scrolling list
 * of job rows into a lower one, joined by a split layout. Build then hands the parts to a
 * WorkshopScreenView, which fills and drives them later; nothing here reads the state of a job.
 * The forge differs by an added rack of artifact sets.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Empire;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData;
using Game.Widgets.Artifacts;

namespace Game.Workshops.Jobs;

/// Creates the screens of the three workshops: the forge, the recruitment center and the dragon pit. Each has a worker and a list of jobs.
public static class WorkshopScene
{
    /// <summary>
    /// Attribute arguments have to be compile-time constants, so these names must stay const.
    /// </summary>
    public const string Forge = "ForgeScreenScene", RecruitCenter = "RecruitCenterScreenScene", DragonPit = "DragonPitScreenScene";

    const int SetsInARow = 3;
    const float SheetShare = .56f, RackScale = .49f, WideRackScale = 1.7f, RoomWidth = 720;

    [SceneBuilder(Forge)]
    public static WorkshopScreenView BuildForge(SceneObject root) => Build(root, EmpireStructureType.Forge);

    [SceneBuilder(RecruitCenter)]
    public static WorkshopScreenView BuildRecruitCenter(SceneObject root) => Build(root, EmpireStructureType.RecruitmentCenter);

    [SceneBuilder(DragonPit)]
    public static WorkshopScreenView BuildDragonPit(SceneObject root) => Build(root, EmpireStructureType.DragonPit);

    static WorkshopScreenView Build(SceneObject root, EmpireStructureType building)
    {
        var isForge = building == EmpireStructureType.Forge;
        root.Paint(new PageBackground()).BlockTouches().FillWindow();
        var scene = root.Child("Scene");

        // The room is as wide as the column. Its background continues at both sides.
        var container = scene.Child("Room").Bottom(RoomWidth, RoomWidth);
        container.Add(new SpriteStretch { keepAspectRatio = true, isInParent = true });
        // The default arm serves the dragon pit, so a further building type would get the nest and
        // egg unless it has an arm of its own.
        var work = building switch
        {
            EmpireStructureType.Forge => BuildForgeWorker(container),
            EmpireStructureType.RecruitmentCenter => BuildRecruitWorker(container),
            _ => BuildDragonPitWorker(container),
        };
        scene.TopShade();
        root.CurrencyPanel([TopPanelCurrency.IronCurrency, TopPanelCurrency.Gold]);
        var back = scene.BackButton();
        scene.PageTitle(WorkshopTexts.Of(building).Title).AutoSize(22).TopLeft(220, 69, x: 104, y: 19);
        var lower = root.Child("Lower");
        root.Add(new VerticalSplitLayout { Upper = scene, Lower = lower, Share = SheetShare, SideBySideBottomShare = 0 });
        var sheet = lower.Frame().BlockTouches().FullHeight(700, bottom: 10);
        var list = sheet.Viewport().FullHeight(WorkshopJobRow.Width + 80, top: 22, bottom: 22).Column(spacing: 10, ends: 8);
        // The number of entries in Minutes sets the number of rows; their values are ignored here.
        // Order matters, as the view treats the row at index 0 as level 1.
        WorkshopJobRow[] rows = [.. DataLoader.Table<WorkshopConfig>().Prices.Minutes.Select(_ => WorkshopJobRow.Build(list))];
        // The view gets its Scroll from this same object below, without a check for null, so this
        // call has to come first.
        list.Scrolls();
        return root.Add(new WorkshopScreenView
        {
            house = building,
            backButton = back,
            scrollRect = list.Object.Get<Scroll>()!,
            rows = rows,
            work = work,
            artifactSetsDisplayView = isForge ? Rack(scene) : null,
        });
    }

    static WorkshopWorkerView BuildForgeWorker(SceneObject container)
    {
        container.AddBackground("forge");
        var greta = container.Actor("greta", height: 265).Move(x: 98, y: 86);
        greta.Mirrored();
        // Holds both the glow and the weapon icon, so they can be shown or hidden together. The
        // glow, 250 wide on a 104 wide piece, reaches 73 beyond it at either side.
        var piece = container.Child("Piece").Bottom(104, 104, x: 16, y: 206);
        piece.Paint(new Glow(0xFFF3C0, .8f)).Center(250, 250);
        return container.Add(new ForgeSmithView
        {
            worker = greta,
            blade = container.Prop("hot-blade", 1).Move(x: -47, y: 154).Object,
            piece = piece,
            pieceImage = piece.Icon("weapon", 104).Tilts(5)
        });
    }

    static WorkshopWorkerView BuildRecruitWorker(SceneObject container)
    {
        container.AddBackground("recruit-yard");
        var recruit = container.Actor("pip", height: 230).Move(x: -40, y: 24);
        container.Icon("dummy", 190).Bottom(x: 130, y: 28);
        return container.Add(new WorkshopWorkerView { worker = recruit });
    }

    static WorkshopWorkerView BuildDragonPitWorker(SceneObject container)
    {
        container.AddBackground("dragon-pit");
        container.Prop("nest", 1.5f).Move(y: 24);
        var egg = container.Icon("egg", 230).Bottom(y: 84);
        return container.Add(new DragonPitEggView { egg = egg });
    }

    static void AddBackground(this SceneObject container, string landscape)
        => container.LandscapeBesideList(new(landscape) { Zoom = 1 }).Bottom(RoomWidth, RoomWidth);

    /// Shows the artifact sets that can be crafted.
    static ArtifactSetsDisplayView Rack(ISceneElement wall)
    {
        var rack = wall.Child("Rack").TopRight(170, 170, x: -34, y: 92);
        rack.Prop("rack", .78f).Top();
        var sets = rack.ArtifactSets(SetsInARow).Top(294, 0, y: 20);
        // Sets laid out 294 wide are drawn about 144 wide (294 × 0.49), which fits the rack's 170.
        sets.Object.Scale = new(RackScale);
        // Scaling the rack also scales the sets inside it: in a wide window they end at 0.49 ×
        // 1.7, about 0.83 of their own size.
        rack.Add(new WideWindowObserver { Changed = isWide => rack.Scale = new(isWide ? WideRackScale : 1) });
        return sets;
    }
}
