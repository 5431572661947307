using Engine.Drawing;
using SkiaSharp;

namespace Engine.Building;

/// Sets the drawing order and the colours of graphics.
public static class GraphicAppearanceExtensions
{
    extension<T>(T item) where T : ISceneElement
    {
        /// Draws the object and its children in a sorting layer, over or under other objects regardless of its place in the tree.
        public T OnCanvas(SortingLayer layer = SortingLayer.Default, int order = 0)
        {
            item.Object.Add(new Canvas { Layer = layer, Order = order });
            return item;
        }
    }

    extension<T>(T graphic) where T : Graphic
    {
        public T Tint(SKColor color)
        {
            graphic.Tint = color;
            return graphic;
        }

        public T Grey(bool isGrey = true)
        {
            graphic.Material = isGrey ? Material.Greyscale : null;
            return graphic;
        }
    }
}
