using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Particles;
using Game.Art;
using Game.Empire.Land;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Empire.Buildings;

/// The appearance of a building slot: empty or with a building, and with a scaffold during construction. Equal values look the same.
sealed record BuildingSlotAppearance(StructurePicture? Building, bool IsUnderConstruction)
{
    const float PlotZoom = .8f, ScaffoldZoom = .72f;

    static readonly (string Prop, float UpToWidth)[] scaffolds = [("scaffold-small", 175), ("scaffold-medium", 290), ("scaffold-large", float.MaxValue)];

    static readonly ParticleEmitterConfig smoke = new()
    {
        PerSecond = 1.1f,
        Flow = float.PositiveInfinity,
        Life = 3.2f,
        Speed = new(20, 26),
        Direction = new(72, 96),
        Growth = new((0, .45f), (1, 1.5f)),
        Opacity = new((0, 0), (.12f, .75f), (1, 0)),
    };

    public static BuildingSlotAppearance Of(IStructureManager structure) =>
        new(structure.Level > 0 ? StructurePicture.Of(structure.Instance, structure.Level) : null, structure.IsUnderConstruction);

    public static void AddSmoke(ISceneElement parent, Vector2 mouth) =>
        parent.Child("Smoke").Add(new Emitter(smoke) { Picture = new SmokePuffPicture(RgbColor.White), PictureSize = new(26) }).Bottom(0, 0, mouth.X, mouth.Y);

    /// Creates the pictures of a building in the kingdom, or of the empty plot if it isn't built yet, with a scaffold and the builder during construction.
    /// Returns their size.
    public Vector2 Build(SceneObject parent)
    {
        var size = (Building is { } building ? AddHouse(parent, building) : parent.MapProp("plot", PlotZoom)).Object.Size;
        if (!IsUnderConstruction) return size;
        var scaffold = parent.MapProp(scaffolds.First(one => size.X <= one.UpToWidth).Prop, ScaffoldZoom).Object;
        scaffold.Name = "Scaffold";
        EmpireWorkerView.Build(parent, reach: scaffold.Size.X / 2);
        return Vector2.Max(size, scaffold.Size with { Y = scaffold.Size.Y * .9f });
    }

    static MultiResolutionGraphic AddHouse(SceneObject parent, StructurePicture building)
    {
        var picture = parent.MapProp(building.Prop, building.Zoom, building.Tones);
        var scale = new Vector2(building.Zoom, -building.Zoom);
        if (building.Wheel * scale is { } hub) parent.Child("Wheel").Bottom(0, 0, hub.X, hub.Y).Spins(seconds: -7)
            .MapProp(StructurePicture.WheelProp, building.Zoom);
        if (building.Smoke * scale is { } mouth) AddSmoke(parent, mouth);
        return picture;
    }
}

/// A round puff of smoke from a chimney, or of dust at a building site.
sealed record SmokePuffPicture(RgbColor Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SkiaSharp.SKSize size) => painter.Fill(new RoundedRect(size, size.Width / 2), Tone);
}
