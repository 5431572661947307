using Game.Battles.Hud.Info;
using Game.Characters;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;

namespace Game.Battles.Hud;

/// Renders the characters' portraits and ability icons before the battle starts, so that the panel below the board can show them without delay when the
/// player selects a character.
sealed class BattleHudPreloader(BattleScreenVisuals screen, BattleInfo info, IColorsLibrary colors) : IBattlePreloader
{
    public Task Preload(IReadOnlyList<ICharacter> characters, CancellationToken token)
    {
        var pictures = screen.Object.Scene!.Pictures;
        var faces = characters
            .Select(character => pictures.Ready(BattleCharacterInfoPanelBase.PortraitOf(character, !IsFriend(character), colors),
                new(BattleInfoPanelElements.PortraitSize)));
        var iconSize = screen.battleUI.abilitySelectionPanel.abilityItems[0].abilityImage.Object.Size;
        var icons = characters.SelectMany(character => character.CharacterAbilities).Select(ability => ability.IconRef).OfType<string>().Distinct()
            .Select(icon => pictures.Ready(new IconPicture(icon), iconSize));
        return Task.WhenAll(faces.Concat(icons)).WaitAsync(token);
    }

    bool IsFriend(ICharacter character) => info.localPlayerStartingArmy.Contains(character) || character == info.FriendlyDragon;
}
