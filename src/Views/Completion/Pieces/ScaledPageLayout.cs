using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art.Landscapes;
using Game.Bars;

namespace Game.Completion.Pieces;

/// A page that is laid out for the narrowest stage, and is as high as any: on a wider one it only has more room at its sides.
sealed class ScaledPageLayout : Component, ILayout
{
    public const float Width = 720, Height = 1600;

    /// The least height of a page with rewards that has drawn together: six of them stand in a row there.
    const float HeightWithRow = 1340;

    /// For what hangs above the middle and stands below it.
    const float AroundMiddle = 880;

    readonly List<SceneObject> backdrops = [];
    readonly List<(SceneObject Object, Func<Vector2> Way, float Scale)> parts = [];
    readonly List<(SceneObject Part, float Below, Func<(float From, float To)> Lines)> centered = [];

    /// Where only this stands between title and buttons, the page needs to be no higher than they do: so it is shown larger on a low stage.
    public SceneObject? Middle { get; set; }

    /// What the page needs when its parts have drawn together, as they do on a low stage, so that it is shown larger there.
    public Func<float>? CompactHeight { get; set; }

    /// Narrower pages stay as they are: what moves side by side needs room.
    public float CompactWidth { get; set; } = Width;

    /// The end of a battle has a form of its own for wide windows.
    public WideOutcomeLayout? Wide { get; set; }

    /// Only what belongs to this column is left of the page.
    public bool IsColumn { get; private set; }

    /// For a row of rewards.
    public float RowWidth => IsColumn ? Width : Object.Parent!.Size is var room ? room.X / room.Y * HeightWithRow : 0;

    /// How high it must be for the rewards, which begin at this line when it has drawn together, and what stands below them.
    public static float HeightWith(CompletionScreenRewardAreaView rewards, float top, float below)
        => Math.Max(HeightWithRow, top + (rewards.Object.ActiveSelf ? rewards.Object.Size.Y : 0) + below);

    /// What stands in it goes this way when the page draws together, and shrinks towards the middle of its upper edge.
    public SceneObject Part(float up = 0, float right = 0, float scale = 1) => Part(() => new(right, up), scale);

    /// How far it goes may depend on what the page shows.
    public SceneObject Part(Func<Vector2> way, float scale = 1)
    {
        var part = this.Child("Part").Top(Width, Height);
        parts.Add((part, way, scale));
        return part;
    }

    /// As large as the page, and beside it for as long as there is a window.
    public static Landscape Scenery(string name) => new(name) { Zoom = 1 };

    /// Grows until it covers the stage's sides too, and keeps this line of it, counted from its top, where the page has that one.
    public SpriteGraphic Backdrop(string landscape, float line, float at, float up = 0)
    {
        var spriteGraphic = Part(up).Paint(Scenery(landscape)).Top(Width, Height, y: at);
        spriteGraphic.Object.Pivot = new(.5f, 1 - line / Height);
        backdrops.Add(spriteGraphic.Object);
        return spriteGraphic;
    }

    /// What stands between these lines of the part comes into the middle where the page is only a column; buttons below need this height.
    public void CenterInColumn(SceneObject part, float below, Func<(float From, float To)> lines) => centered.Add((part, below, lines));

    public void LayOut()
    {
        var column = Wide is null ? 0 : WideOutcomeLayout.ColumnBeside(this);
        IsColumn = column > 0;
        if (IsColumn) StandAside(column, Wide!);
        else FillStage(Object.Parent!.Size);
    }

    void FillStage(Vector2 room)
    {
        Object.Position = default;
        var together = CompactHeight?.Invoke() ?? Height;
        var isTogether = together < Height && room.X / room.Y * together >= CompactWidth;
        var needed = isTogether ? together : Middle is null ? Height : Math.Min(Height, AroundMiddle + Middle.Size.Y);
        var scale = Math.Min(room.Y / needed, Math.Max(room.X / Width, room.Y / Height));
        (Object.Scale, Object.SizeDelta) = (new(scale), new(Width, room.Y / scale));
        foreach (var (part, way, least) in parts)
        {
            part.Position = isTogether ? way() : default;
            part.Scale = new(isTogether ? least : 1);
        }
        foreach (var backdrop in backdrops)
        {
            backdrop.Scale = new(Math.Max(1, room.X / Width / scale));
            backdrop.SizeDelta = new(this.WindowSize.X / scale / backdrop.Scale.X, Height);
        }
    }

    void StandAside(float column, WideOutcomeLayout scene)
    {
        var (window, scale) = (this.WindowSize, column / Width);
        (Object.Scale, Object.SizeDelta, Object.Position) = (new(scale), new(Width, window.Y / scale), new((window.X - column) / 2, 0));
        foreach (var (part, below, lines) in centered)
        {
            var ((from, to), purse) = (lines(), ScreenBarExtensions.CurrencyPanelHeight / scale);
            (part.Position, part.Scale) = (new(0, from - (purse + window.Y / scale - below - (to - from)) / 2), Vector2.One);
        }
        var (feet, size) = scene.Stand(column, window, scale);
        foreach (var backdrop in backdrops)
        {
            var line = (1 - backdrop.Pivot.Y) * Height;
            var reach = Math.Max(size, Math.Max(feet / line, (window.Y - feet) / (Height - line)));
            backdrop.Parent!.Position = new(-window.X / 2 / scale, -feet / scale - backdrop.Position.Y);
            backdrop.Scale = new(reach / scale);
            backdrop.SizeDelta = new((window.X + column) / reach, Height);
        }
    }
}
