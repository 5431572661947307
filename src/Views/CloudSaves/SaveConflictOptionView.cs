/*
 * Fills a card with the name, level, age and portrait of one save, and highlights it when it is
 * selected. Show can be called again for another save: it clears the selection and replaces the
 * portrait.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Localization;

namespace Game.CloudSaves;

/// One of the two saves between which the player chooses.
public sealed class SaveConflictOptionView : Component
{
    SpriteGraphic? face;

    public required SpriteGraphic card { get; init; }
    public required Button button { get; init; }
    public required SceneObject portrait { get; init; }
    public required Label playerNameText { get; init; }
    public required Label playerLevelText { get; init; }
    public required Label saveAgeText { get; init; }

    public bool IsSelected
    {
        get;
        // Stores the value and redraws the card in one step, so the two can't differ.
        set => card.ShowAsCard(isBetter: field = value);
    }

    public void Show(PlayerData player, string age)
    {
        playerNameText.Says(player.name ?? "");
        playerLevelText.Text = $"{"LevelShort".Translate()} {player.level}";
        saveAgeText.Text = age;
        IsSelected = false;

        var heroes = DataLoader.gamesStaticData.CharactersBaseData;
        // If the avatar's character is unknown, the player's first character is used, so that list
        // must not be empty then.
        var hero = heroes.CharacterLookup.GetValueOrDefault(player.avatarData.characterId) ?? heroes.GetCharacterBaseById(player.characters[0].baseId);
        // Without this, a second call would leave the old portrait beside the new one.
        face?.Object.Destroy();
        face = portrait.Portrait(hero.CharClass, Palette.Blue).Fill();
    }
}
