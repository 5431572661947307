/*
 * Builds the small battle icons, which share one structure: a background tile that holds the
 * picture, the duration text, the click area and the tap sound. The three public methods differ
 * only in the component and in the picture's share of the tile.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Sounds;
using Game.Widgets.Audio;
using Game.Widgets.Presses;

namespace Game.Battles.Board.Items;

/// Creates the icons for a character's statuses, shields and artifact sets in battle.
public static class CharacterStatusItemElements
{
    extension(ISceneElement parent)
    {
        public BattleCharacterUIStatusItem StatusItem(float size) => parent.Item(new BattleCharacterUIStatusItem(), size, iconShare: .78f);
        public BattleCharacterUIShieldItem ShieldItem(float size) => parent.Item(new BattleCharacterUIShieldItem(), size, iconShare: 1);
        public BattleCharacterUIArtifactSetItem ArtifactSetItem(float size) => parent.Item(new BattleCharacterUIArtifactSetItem(), size, iconShare: .78f);

        T Item<T>(T item, float size, float iconShare) where T : BattleCharacterUIBaseItem
        {
            var tile = parent.Paint(new StatusIconBackground(isHelp: true)).Center(size, size);
            // The text doesn't shrink below 16, so that it stays readable: size 21 would give
            // about 9, while size 50 gives 21.5.
            var textStyle = TextStyles.Bright(Math.Max(16, size * .43f));
            item.bgImage = tile;
            item.icon = tile.Child("Icon").Add(new SpriteGraphic()).Center(size * iconShare, size * iconShare);
            item.durationLeftText = tile.Text("", textStyle).Aligned(Align.End, Align.End).Fill().Move(x: 3, y: -6);
            item.clickableObject = tile.Touchable(new ClickableObject());
            tile.Object.Add(new SoundPlayingClickableObject { clickableObject = item.clickableObject, soundId = nameof(Effects.Tap) });
            // Added last, because the item's OnCreate and OnEnable use the parts assigned above.
            return tile.Object.Add(item);
        }
    }
}
