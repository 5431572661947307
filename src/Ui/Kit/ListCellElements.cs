using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Kit.Surfaces;

namespace Game.Kit;

public static class ListCellElements
{
    public const float HeroShape = 1.14f;

    extension(ISceneElement parent)
    {
        /// Adds a cell for a character. Its height is the width multiplied by HeroShape. Subscribe to its button to make it clickable.
        public HeroCell HeroCell(ICharacter? character, float width = 115)
        {
            var background = parent.Child("HeroCell").Add(new SpriteGraphic()).Center(width, width * HeroShape);
            var cell = background.Object.Add(new HeroCell
            {
                Background = background,
                Face = background.Child("Face").Add(new SpriteGraphic()).Fill(),
                Stars = background.Child("Stars").Add(new SpriteGraphic()).Bottom(width - 18, width * .17f, y: 8.7f + width * .015f),
                ClassIcon = background.Child("Class").Add(new SpriteGraphic()).TopLeft(width * .32f, width * .32f, x: -3, y: -3),
                TagIcon = background.Child("Tag").Add(new SpriteGraphic()).BottomLeft(width * .27f, width * .27f, x: 1, y: width * .24f),
                LevelLabel = background.Text("", TextStyles.Number(Math.Max(18, width * .2f))).Aligned(Align.End, Align.Start).Fill(sides: 9, ends: 2),
                Button = (LongPressButton)background.Clickable(new LongPressButton()),
                Tick = background.Paint(new CheckmarkBadge()).Center(width * .44f, width * .44f, y: width * .04f).Hidden(),
                Lock = background.Icon("lock", width * .41f).Move(y: width * .04f).Hidden(),
            }).Wired();
            cell.Show(character);
            return cell;
        }

        /// The icon of a status effect, with its remaining turns. The background is green if isHelp is true, for helpful effects, and otherwise red.
        public SpriteGraphic Status(string icon, bool isHelp, int turns)
        {
            var tile = parent.Paint(new StatusIconBackground(isHelp)).Center(56, 56);
            tile.Paint(new IconPicture(icon, IsHarm: !isHelp)).Center(41, 41);
            tile.Text($"{turns}", TextStyles.Bright(24)).Aligned(Align.End, Align.End).Fill().Move(y: -5);
            return tile;
        }

        /// An empty slot, for example for one of a hero's artifacts. The icon shows what belongs there.
        public SpriteGraphic EmptyCell(string icon, float size = 117)
        {
            var place = parent.Paint(new EmptySlotFrame()).Center(size, size);
            place.Paint(new IconPicture(icon, IsSpent: true)).Center(size * .6f, size * .6f);
            return place;
        }

        /// A highlight around a selected cell, or around one with something to collect.
        public SpriteGraphic ChosenRing(float roundness = 30) => parent.Paint(new SelectionRing(roundness)).Fill();
    }
}
