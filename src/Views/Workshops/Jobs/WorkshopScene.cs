using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Empire;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Artifacts;

namespace Game.Workshops.Jobs;

/// Three houses, one list. The forge has a room of its own, the others open over the kingdom.
public static class WorkshopScene
{
    public const string Forge = "ForgeScreenScene", RecruitCenter = "RecruitCenterScreenScene", DragonPit = "DragonPitScreenScene";

    const int Levels = 10;
    const float SheetShare = .56f, RackScale = .56f;

    [Scene(Forge)]
    public static WorkshopScreenView BuildForge(SceneObject root) => Build(root, EmpireStructureType.Forge);

    [Scene(RecruitCenter)]
    public static WorkshopScreenView BuildRecruitCenter(SceneObject root) => Build(root, EmpireStructureType.RecruitmentCenter);

    [Scene(DragonPit)]
    public static WorkshopScreenView BuildDragonPit(SceneObject root) => Build(root, EmpireStructureType.DragonPit);

    static WorkshopScreenView Build(SceneObject root, EmpireStructureType house)
    {
        var isForge = house == EmpireStructureType.Forge;
        root.Fill();
        if (isForge) root.Paint(new PageGround()).Solid().Fill();
        else root.Veil();
        var scene = root.Child("Scene").HeightShare(SheetShare, 1);
        if (isForge) scene.Landscape("forge").Foot(720);
        scene.HeadShade();
        root.Purse([TopPanelCurrency.IronCurrency, TopPanelCurrency.Gold]);
        var floor = scene.Child("Floor").Bottom(720, 480, y: 24).Shrinks();
        SceneObject? egg = null;
        Actor? worker = null;
        if (house == EmpireStructureType.DragonPit)
        {
            floor.Prop("nest", 1.5f).Bottom(y: 0);
            egg = floor.Child("Egg").Bottom(0, 0, y: 60);
            egg.Icon("dragon-egg-common", 230).Bottom();
        }
        else worker = floor.Actor(isForge ? "greta" : "pip", height: isForge ? 270 : 230).Move(x: isForge ? 92 : -40);
        if (isForge) worker!.Mirrored();
        if (house == EmpireStructureType.RecruitmentCenter) floor.Icon("dummy", 190).Bottom(x: 130, y: 4);

        var back = root.BackButton();
        root.Text(WorkshopWords.Of(house).Title, Letters.Title(40)).AutoSize(22).Aligned(Align.Start).TopLeft(220, 69, x: 100, y: 17);
        var sheet = root.Child("Lower").HeightShare(0, SheetShare).Frame().Solid().Tall(700, bottom: 10);
        var list = sheet.Viewport().Tall(WorkshopRow.Width + 24, top: 22, bottom: 22).Column(spacing: 10, ends: 8);
        WorkshopRow[] rows = [.. Enumerable.Range(0, Levels).Select(_ => WorkshopRow.Build(list))];
        list.Scrolls();
        return root.Add(new WorkshopScreenView
        {
            house = house,
            backButton = back,
            scrollRect = list.Object.Get<Scroll>()!,
            rows = rows,
            worker = worker,
            egg = egg,
            artifactSetsDisplayView = isForge ? Rack(scene) : null,
        });
    }

    /// What may lie on the anvil some day.
    static ArtifactSetsDisplayView Rack(IPlaced wall)
    {
        var rack = wall.Child("Rack").Top(720, 90, y: 88);
        rack.Scale = new(RackScale);
        return rack.ArtifactSets();
    }
}
