using Engine.Drawing;
using SkiaSharp;

namespace Engine.Building;

/// How things are seen.
public static class GraphicAppearanceExtensions
{
    extension<T>(T item) where T : ISceneElement
    {
        /// Drawn over or under others, whatever their places in the tree.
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
