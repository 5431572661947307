using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;

namespace Game.Heroes.Displays;

/// Creates the small displays that describe characters on many screens, such as their power and their stars.
public static class CharacterElements
{
    extension(ISceneElement parent)
    {
        /// Creates a row with an icon and a number for the power of a hero or a party.
        public Power Power(TextStyle style)
        {
            var row = parent.Row(spacing: 8);
            return row.Object.Add(new Power { icon = row.Icon("attack", style.Size * 1.46f).Object, powerText = row.Text("", style) });
        }

        public CharacterStars RankStars(float size, bool showsDisabled = false)
            => parent.Row(spacing: size * -.14f).Object.Add(new CharacterStars { width = size, showDisabledStars = showsDisabled });

        /// Adds the icon of a character's class, with that of its role. Hidden until a character is set.
        public CharacterClassAndTypeIcon ClassIcon(float size)
        {
            var place = parent.Child("Class").Center(size, size);
            var icon = place.Icon("valor", size).Hidden();
            return place.Add(new CharacterClassAndTypeIcon { icon = icon, roleIcon = icon.Icon("attack", size * .6f).Move(x: size * .45f, y: size * -.25f) });
        }

        /// Creates a cell with the icon and the name of a character's stat. Its value is set later.
        public CharacterInfoPanelStatCell StatCell(string icon, string name)
        {
            var cell = parent.Stat(icon, name, value: "", out var image, out var nameText, out var valueText);
            return cell.Object.Add(new CharacterInfoPanelStatCell
            {
                image = image,
                prefixText = nameText,
                mainText = valueText,
                button = cell.Clickable(),
            });
        }

        /// Adds a badge to the corner of a hero that shows that his rank can be increased.
        public CharacterUpgradeNotification UpgradeBadge()
            => parent.Object.Add(new CharacterUpgradeNotification { badge = parent.Icon("up", 40).BottomRight(42, 42, x: 4, y: 24).Hidden().Object });
    }
}
