using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art.Landscapes;
using Game.Bars;

namespace Game.Completion.Pieces;

/// Scales a page of 720 × 1600 to the screen. On wider screens, there is more space at its sides. If its parts can be moved closer together, the page is
/// scaled less.
sealed class ScaledPageLayout : Component, ILayout
{
    public const float Width = 720, Height = 1600;

    /// The minimum height of the compact layout of pages with rewards. There is room for six rewards in a row then.
    const float HeightWithRow = 1340;

    /// The height of a result page without the part between its title and its buttons.
    const float AroundMiddle = 880;

    readonly List<SceneObject> backdrops = [];
    readonly List<(SceneObject Object, Func<Vector2> Way, float Scale)> parts = [];
    readonly List<(SceneObject Part, float Below, Func<(float From, float To)> Lines)> centered = [];

    /// The part between title and buttons. If set, the page is only as high as its content needs, so that it is shown larger in low windows.
    public SceneObject? Middle { get; set; }

    /// The height that a page with a battle's result or rewards needs if its parts are moved closer together. Used in low windows, so that the content is
    /// larger. Null if the parts can't be moved.
    public Func<float>? CompactHeight { get; set; }

    /// The width that the page needs for its compact layout, in which parts can be side by side.
    public float CompactWidth { get; set; } = Width;

    /// The layout that pages with a battle's result use in wide windows. Null for pages without a battle, such as those that show collected rewards.
    public WideOutcomeLayout? Wide { get; set; }

    /// True if the result page is only a column beside the scenery, as in wide windows.
    public bool IsColumn { get; private set; }

    /// The width that is available for a row of rewards on the page with a battle's result.
    public float RowWidth => IsColumn ? Width : Object.Parent!.Size is var room ? room.X / room.Y * HeightWithRow : 0;

    /// The height that a page with a battle's result or rewards needs in its compact layout, where parts can be side by side. `top` is the position of the
    /// rewards, `below` the height of everything below them.
    public static float HeightWith(CompletionScreenRewardAreaView rewards, float top, float below)
        => Math.Max(HeightWithRow, top + (rewards.Object.ActiveSelf ? rewards.Object.Size.Y : 0) + below);

    /// Creates a part of the result page. In low windows, where the parts of the page are closer together, it is moved by these distances and scaled towards
    /// the centre of its upper edge.
    public SceneObject Part(float up = 0, float right = 0, float scale = 1) => Part(() => new(right, up), scale);

    /// Creates a part of the result page. In the compact layout, it is moved by the distance that `getOffset` returns, which can depend on the page's
    /// content, and scaled towards the centre of its upper edge.
    public SceneObject Part(Func<Vector2> getOffset, float scale = 1)
    {
        var part = this.Child("Part").Top(Width, Height);
        parts.Add((part, getOffset, scale));
        return part;
    }

    /// Creates the landscape behind a page with a battle's result or rewards. It has the same scale as the page, and also fills the space at both sides of
    /// it.
    public static LandscapePicture Scenery(string name) => new(name) { Zoom = 1 };

    /// Adds a landscape that always covers the whole width. Its part at the height `line` is placed at the height `at` of the page, and stays there when the
    /// landscape is enlarged. In the compact layout, the landscape is moved up by `up`.
    public SpriteGraphic Backdrop(string landscape, float line, float at, float up = 0)
    {
        var spriteGraphic = Part(up).Paint(Scenery(landscape)).Top(Width, Height, y: at);
        spriteGraphic.Object.Pivot = new(.5f, 1 - line / Height);
        backdrops.Add(spriteGraphic.Object);
        return spriteGraphic;
    }

    /// Centres the content of a part vertically when the result page is shown as a column in a wide window. `below` is the height of the buttons under it;
    /// `lines` returns the content's upper and lower edge.
    public void CenterInColumn(SceneObject part, float below, Func<(float From, float To)> lines) => centered.Add((part, below, lines));

    public void LayOut()
    {
        var column = Wide is null ? 0 : WideOutcomeLayout.ColumnBeside(this);
        IsColumn = column > 0;
        if (IsColumn) LayOutAsColumn(column, Wide!);
        else LayOutAsPage(Object.Parent!.Size);
    }

    void LayOutAsPage(Vector2 room)
    {
        Object.Position = default;
        var combinedHeight = CompactHeight?.Invoke() ?? Height;
        var isTogether = combinedHeight < Height && room.X / room.Y * combinedHeight >= CompactWidth;
        var needed = isTogether ? combinedHeight : Middle is null ? Height : Math.Min(Height, AroundMiddle + Middle.Size.Y);
        var scale = Math.Min(room.Y / needed, Math.Max(room.X / Width, room.Y / Height));
        (Object.Scale, Object.SizeDelta) = (new(scale), new(Width, room.Y / scale));
        foreach (var (part, getOffset, least) in parts)
        {
            part.Position = isTogether ? getOffset() : default;
            part.Scale = new(isTogether ? least : 1);
        }
        foreach (var backdrop in backdrops)
        {
            backdrop.Scale = new(Math.Max(1, room.X / Width / scale));
            backdrop.SizeDelta = new(this.WindowSize.X / scale / backdrop.Scale.X, Height);
        }
    }

    void LayOutAsColumn(float column, WideOutcomeLayout scene)
    {
        var (window, scale) = (this.WindowSize, column / Width);
        (Object.Scale, Object.SizeDelta, Object.Position) = (new(scale), new(Width, window.Y / scale), new((window.X - column) / 2, 0));
        foreach (var (part, below, lines) in centered)
        {
            var ((from, to), currencyPanel) = (lines(), ScreenBarElements.CurrencyPanelHeight / scale);
            (part.Position, part.Scale) = (new(0, from - (currencyPanel + window.Y / scale - below - (to - from)) / 2), Vector2.One);
        }
        var (feet, size) = scene.PlaceParts(column, window, scale);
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
