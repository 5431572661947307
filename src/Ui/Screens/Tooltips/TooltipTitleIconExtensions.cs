/*
 * Builds the picture beside a tooltip's title from whatever data the tooltip carries. TitleSign
 * chooses by the runtime type of AuxiliaryData, and its three typed cases share OnTile, which
 * paints a coloured tile with the icon in its middle. The result is docked at the left as a square
 * of the given size; when there is no picture, the null skips that step.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Battles.Auras;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Kit;
using Game.Kit.Surfaces;
using static Game.Wording.GameConsts.InlineSprites;

namespace Game.Screens.Tooltips;

static class TooltipTitleIconExtensions
{
    extension(SceneObject row)
    {
        /// The icon to the left of the title: that of a status, ability or aura on a coloured background, otherwise the tooltip's own image. Null if there is
        /// none.
        public SpriteGraphic? TitleSign(InfoTooltipProperties tooltipProperties, float size) => (tooltipProperties.AuxiliaryData switch
        {
            CharacterStatusBaseData status =>
                row.OnTile(new StatusIconBackground(status.IsBuff), status.IconRef, size, isHarm: !status.IsBuff),
            CharacterAbility ability => row.OnTile(new RewardCellBackground(Palette.Purple), ability.IconRef, size),
            CharacterAura aura => row.OnTile(new RewardCellBackground(Palette.Yellow), Drawing(BaseStatSpriteName(aura.Modifier.ModifierType) ?? "egg"), size),
            _ => tooltipProperties.TitleImage is { } image ? row.Child("Sign").Add(new SpriteGraphic(() => image) { KeepsAspect = true }) : null,
        })?.Left(size, size);

        SpriteGraphic OnTile(StaticSprite background, string? icon, float size, bool isHarm = false)
        {
            var tile = row.Paint(background);
            // The icon takes 68 % of the tile, so a size of 100 gives a picture of 68 by 68.
            // Without an icon the bare tile is still returned.
            if (icon is not null) tile.Paint(new IconPicture(icon, IsHarm: isHarm)).Center(size * .68f, size * .68f);
            return tile;
        }
    }
}
