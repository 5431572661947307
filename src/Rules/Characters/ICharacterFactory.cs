using Game.Players;
using Game.Rewards;
using Game.StaticData;

namespace Game.Characters;

/// Creates all kinds of characters: heroes, dragons, enemies and objects on the board.
public interface ICharacterFactory
{
    ICharacter CreateCharacter(int baseId, int level, IPlayer? player, int rank, int ascensionLevel, bool shouldCacheStats);

    /// Creates a character that uses this data object itself, not a copy.
    ICharacter CreateCharacter(CharacterData data, IPlayer? player);

    /// Creates a copy of the character with its own data. It belongs to replacedPlayer, or to the original's player if that is null. potentialRankCap limits
    /// the copy's rank, ascension and level.
    ICharacter CreateCharacterFromExisting(ICharacter character, IPlayer? replacedPlayer, bool shouldCacheStats, int? potentialRankCap = null);

    /// Creates the character that a reward gives, or to which the reward's shards belong. `player` is its owner, or null if it is only displayed. Returns
    /// null for other rewards.
    ICharacter? CreateCharacterFromReward(PlayerReward reward, IPlayer? player);

    /// Creates a hero or dragon with the initial level and rank of its type. `player` is its owner, or null if it has none.
    ICharacter CreateWithBaseInitials(int heroId, IPlayer? player);

    ICharacter CreateCharacterForPreview(int baseId, bool isDragon);
    ICharacter CreateCharacterForPreview(int baseId, int rank, int level, int ascension);

    /// Creates a hero or a dragon, depending on the id. Null for an unknown id.
    ICharacter? CreateCharacterForPreviewAgnostic(int baseId) =>
        DataLoader.GetCharactersBaseDataByID(baseId) is { IsSupported: true } definition ? CreateCharacterForPreview(baseId, definition.IsDragon) : null;
}
