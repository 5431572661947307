/*
 * Builds scrolling lists beneath any scene element. SmartScroll and ScrollSelection both create a
 * viewport and put the moving content inside it, because their components read the visible size
 * from the content's parent. A new ScrollSelection is empty: its AddItem later calls Choice on the
 * strip for each image, passing the group that its toggles share.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Widgets.Lists;

/// Creates scrolling lists.
public static class ListElements
{
    extension(ISceneElement parent)
    {
        /// A list that only creates the visible rows, for large numbers of items. The templates create the rows.
        public SmartScroll SmartScroll(float spacing, params TemplateInstantiator<Component>[] templates)
        {
            var view = parent.Viewport();
            // The component sits on the viewport's object, while ScrollRect is the child that
            // moves within it.
            return view.Object.Add(new SmartScroll
            {
                ScrollRect = view.Child("Content").Scrolls().Get<Scroll>()!,
                itemTemplates = templates,
                itemSpacing = spacing,
            });
        }

        /// A horizontal list of images, one of which can be selected.
        public ScrollSelection<T> ScrollSelection<T>(string title, float itemSize = 100)
        {
            var area = parent.Child("ScrollSelection");
            var strip = area.Viewport().Fill().Child("Strip").Add(new Row { Spacing = 10, FitsContent = true, Padding = new(Left: 8, Right: 8) });
            return area.Add(new ScrollSelection<T>
            {
                titleText = area.Text(title, TextStyles.Strong(25)).Aligned(Align.Start).DockTop(34).Move(y: 36),
                scrollRect = strip.ScrollsSideways(),
                ItemSize = itemSize,
            });
        }

        internal Toggle Choice(StaticSprite sprite, float size, ToggleGroup group, SKColor tint)
        {
            var cell = parent.Paint(new RewardCellBackground(Palette.Rarity(ObjectRarity.Common))).Center(size, size);
            // The image takes 70% of the cell: at size 100 it is 70 wide, which leaves 15 on each
            // side.
            cell.Paint(sprite).Center(size * .7f, size * .7f).Tint = tint;
            var ring = cell.ChosenRing().Hidden();
            var toggle = cell.Object.Add(new Toggle { Group = group });
            // The ring starts hidden and from then on takes its visibility directly from the value
            // that Shown passes.
            toggle.Shown += ring.Object.SetActive;
            cell.Clickable().Clicked += toggle.Turn;
            return toggle;
        }

        /// Makes the object scroll horizontally, starting at the left edge of its parent.
        public Scroll ScrollsSideways()
        {
            // Both anchors have X 0 and span Y from 0 to 1, so the height follows the parent while
            // the width stays the object's own. With the pivot at X 0, added width extends to the
            // right.
            var o = parent.Object;
            (o.AnchorMin, o.AnchorMax, o.Pivot) = (Vector2.Zero, Vector2.UnitY, new(0, .5f));
            return o.Add(new Scroll { IsTouchTarget = true, IsHorizontal = true, IsVertical = false });
        }
    }
}
