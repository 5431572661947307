/*
 * Builds characters from an id, a saved record, another character or a reward, and hands the same
 * services to each. Most paths end in the first CreateCharacter, which makes a new record and so
 * throws for a base id of 0.
 */
using Game.Characters.Growth;
using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.Characters;

namespace Game.Characters;

public sealed class CharacterFactory(CharacterDependencies services) : ICharacterFactory
{
    public ICharacter CreateCharacter(int baseId, int level, IPlayer? player, int rank, int ascensionLevel, bool shouldCacheStats) =>
        new Character(new(baseId, level, rank, ascensionLevel), services, player) { ShouldCacheStats = shouldCacheStats };

    public ICharacter CreateCharacter(CharacterData data, IPlayer? player) => new Character(data, services, player);

    public ICharacter CreateCharacterFromExisting(ICharacter character, IPlayer? replacedPlayer, bool shouldCacheStats, int? potentialRankCap = null)
    {
        // Works on a copy of the record, so that the cap below leaves the given character
        // unchanged.
        var record = new CharacterData(character.Data);
        // The cap only lowers. With a cap of 3, rank 5 and ascension 4 both become 3, and the
        // level is cut to the highest that rank 3 allows. A cap at or above the rank changes
        // nothing.
        if (potentialRankCap is { } cap && cap < record.rank)
        {
            (record.rank, record.ascensionLevel) = (cap, Math.Min(cap, record.ascensionLevel));
            record.level = Math.Min(record.level, CharacterProgressionConfig.GetRankConfig(cap, character.IsDragon).MaxLevel);
        }
        // Null keeps the player of the given character, it doesn't clear him.
        return new Character(record, services, replacedPlayer ?? character.Player) { ShouldCacheStats = shouldCacheStats };
    }

    public ICharacter? CreateCharacterFromReward(PlayerReward reward, IPlayer? player)
    {
        if (reward.IsShardReward) return CreateWithBaseInitials(reward.itemId, player);
        if (!reward.IsCharacterReward) return null;
        if (reward.CharacterLevel == 0)
        {
            VududuzLogger.LogReportedError("Character configured in the reward is with level 0. Fixing both reward and character by setting level to 1");
            // Writes into the caller's reward as well, so that the reward and the character made
            // from it show the same level. The rank stays.
            reward.SetCharacterRankAndLevel(reward.CharacterRank, 1);
        }
        return CreateCharacter(reward.itemId, reward.CharacterLevel, player, reward.CharacterRank, ascensionLevel: 0, shouldCacheStats: false);
    }

    public ICharacter CreateWithBaseInitials(int heroId, IPlayer? player)
    {
        var definition = DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(heroId);
        // Dragons start at rank 1, heroes at the rank set for their rarity, but at least 1. The
        // level is the lowest of that rank, which players see as level 1.
        var rank = definition.IsDragon ? 1 : Math.Max(1, DataLoader.GameEconomyData.characterInitialRankPerRarity[definition.Rarity]);
        return CreateCharacter(heroId, CharacterProgressionConfig.GetRankConfig(rank, definition.IsDragon).BaseLevel,
            player, rank, ascensionLevel: 0, shouldCacheStats: false);
    }

    public ICharacter CreateCharacterForPreview(int baseId, bool isDragon) =>
        CreateCharacterForPreview(baseId, MAX_RANK, isDragon ? MAX_DRAGON_LEVEL : PLAYER_MAX_LEVEL, MAX_ASCENSION_LEVEL);

    public ICharacter CreateCharacterForPreview(int baseId, int rank, int level, int ascension) =>
        CreateCharacter(baseId, level, null, rank, ascension, shouldCacheStats: false);
}
