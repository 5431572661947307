using Game.Players;
using Game.Rewards;
using Game.StaticData;

namespace Game.Characters;

/// All characters are created here.
public interface ICharacterFactory
{
    ICharacter CreateCharacter(int baseId, int level, IPlayer? player, int rank, int ascensionLevel, bool shouldCacheStats);

    /// The character uses this very record, and not a copy of it.
    ICharacter CreateCharacter(CharacterData data, IPlayer? player);

    /// A copy with a record of its own; a cap lowers rank, ascension and level.
    ICharacter CreateCharacterFromExisting(ICharacter character, IPlayer? replacedPlayer, bool shouldCacheStats, int? potentialRankCap = null);

    /// Null for rewards that are no character.
    ICharacter? CreateCharacterFromReward(PlayerReward reward, IPlayer? player);

    /// A hero at the level and rank at which its kind begins.
    ICharacter CreateWithBaseInitials(int heroId, IPlayer? player);

    ICharacter CreateCharacterForPreview(int baseId, bool isDragon);
    ICharacter CreateCharacterForPreview(int baseId, int rank, int level, int ascension);

    /// Hero or dragon, whichever it is; null for a number that nobody has.
    ICharacter? CreateCharacterForPreviewAgnostic(int baseId) =>
        DataLoader.GetCharactersBaseDataByID(baseId) is { IsSupported: true } definition ? CreateCharacterForPreview(baseId, definition.IsDragon) : null;
}
