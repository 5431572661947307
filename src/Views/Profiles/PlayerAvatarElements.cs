/*
 * Builds the scene objects of one avatar and picks the image for its shape. PlayerAvatar lays a
 * button, the selection ring, the lock, the badge and the prestige frame over one sprite and hands
 * them to a PlayerAvatarCell on the same object. The ring, the lock and the prestige part start
 * hidden, and no hero is set until the owner of the cell calls Init.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Badges;

namespace Game.Profiles;

/// The shape of an avatar: a shield for large ones, a disc in lists, a tile in the selection.
public enum AvatarShapeKind { Shield, Disc, Tile }

public static class PlayerAvatarElements
{
    extension(ISceneElement parent)
    {
        /// Creates an avatar with this width. Shields are a little higher than wide.
        public PlayerAvatarCell PlayerAvatar(AvatarShapeKind shape, float width)
        {
            // The factor keeps a shield at 115 to 127: a width of 230 gives a height of 254. Other
            // shapes are square.
            var face = parent.Child("Avatar").Add(new SpriteGraphic()).Center(width, shape == AvatarShapeKind.Shield ? width * 127 / 115 : width);
            var button = face.Clickable();
            var prestige = face.Child("Prestige").Fill();
            var frame = prestige.Child("Frame").Add(new SpriteGraphic()).Fill();
            var number = prestige.Tag("", Palette.Yellow).TopLeft(x: -6, y: -6);
            // The number grows with the avatar within limits: a width of 78 gives about .68,
            // widths below about 71 stay at .62, and widths above 184 stay at 1.6.
            number.Object.Scale = new(Math.Clamp(width / 115, .62f, 1.6f));
            return face.Object.Add(new PlayerAvatarCell
            {
                shape = shape,
                heroImage = face,
                actionButton = button,
                selectedOverlay = face.ChosenRing().Hidden().Object,
                lockedOverlay = face.Paint(new CellOverlay(TickSize: 50, "lock")).Fill().Hidden().Object,
                newBadge = face.Badges(),
                prestigeBadge = prestige.Hidden().Add(new PlayerPrestigeBadgeView { shape = shape, frame = frame, label = number }),
            });
        }
    }

    /// <summary>
    /// Tile has no case of its own and gets its picture from the last one.
    /// </summary>
    internal static StaticSprite Picture(AvatarShapeKind shape, string hero) => shape switch
    {
        AvatarShapeKind.Shield => new PlayerShieldPortrait(hero),
        AvatarShapeKind.Disc => new RoundPortrait(hero, Palette.Blue),
        _ => new AvatarTilePicture(hero),
    };
}
