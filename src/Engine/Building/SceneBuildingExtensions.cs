using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Infrastructure.Localization;
using SkiaSharp;

namespace Engine.Building;

/// Adds objects and components to a scene. Each method returns what it created or was called on.
public static class SceneBuildingExtensions
{
    extension(ISceneElement parent)
    {
        public SceneObject Child(string name)
        {
            var child = new SceneObject(name);
            parent.Object.Add(child);
            return child;
        }

        /// Adds an object that shows a sprite, named after the sprite's type.
        public SpriteGraphic Paint(StaticSprite staticSprite) => parent.Paint(staticSprite.GetType().Name, staticSprite);
        public SpriteGraphic Paint(string name, StaticSprite staticSprite) => parent.Paint(name, () => staticSprite);
        public SpriteGraphic Paint(string name, Func<StaticSprite> choose) => parent.Child(name).Add(new SpriteGraphic(choose));
        public SpriteGraphic Paint(string name, Action<SKCanvas, Vector2> paint) => parent.Child(name).Add(new SpriteGraphic(paint));

        /// Adds a label. Takes the key of a localized text, or a text as it is.
        public Label Text(string text, TextStyle style) => parent.Child("Text").Add(new Label { Style = style, Text = text.TranslateIfKey() });

        /// Adds a child that clips its content. Content with Scrolls() can be scrolled in it.
        public Viewport Viewport() => parent.Child("Viewport").Add(new Viewport());
        public Row Row(float spacing) => parent.Child("Row").Add(new Row { Spacing = spacing });
        public Column Column(float spacing, float ends = 0) => parent.Child("Column").Add(new Column
        {
            Spacing = spacing,
            Padding = new(Top: ends, Bottom: ends),
        });
        public Grid Grid(int columns, float spacing) => parent.Child("Grid").Add(new Grid { Columns = columns, Spacing = new(spacing) });
    }

    /// Moves a scrolled list to its top, for when its content has changed.
    public static void ShowFromTop(this Arrangement list)
    {
        list.LayOutNow();
        list.Object.Get<Scroll>()!.Normalized = new(0, 1);
    }

    /// Makes the graphic catch touches, so that they don't reach what lies below.
    public static T BlockTouches<T>(this T graphic) where T : Graphic
    {
        graphic.IsTouchTarget = true;
        return graphic;
    }

    public static Button Touchable(this Graphic graphic) => graphic.Touchable(new Button());

    public static T Touchable<T>(this Graphic graphic, T handler) where T : Component, IPointerHandler
    {
        graphic.IsTouchTarget = true;
        return graphic.Object.Add(handler);
    }
}
