/*
 * Builds the text keys that SagaProgressData uses to find a saved party. Each kind of battle has
 * its own constant at the start, followed by whatever tells its parties apart, such as episode,
 * boss or class. Combine can then add a preset number to a finished key. Keys of structures can
 * also be read back, which is how battle parties are told from workers.
 */
using Game.Characters;
using Game.Dungeons;
using Game.Stages;

namespace Game.Campaign;

/// Creates the keys under which parties are saved. The keys must never change, since saved games contain them.
public static class PlayerPartyKeyProvider
{
    public const string CAMPAIGN_PARTY_KEY = "cmpgn", ROVUVODE_PARTY_KEY = "zbtl", VAZOVIDI_PARTY = "hxplr", STRUCTURE_PARTY_KEY = "strct";
    public const string MEW_TWO_PARTY_TYPE_KEY_PREFIX = "mwtw", MEW_TWO_DEFENSE_PARTY_TYPE_KEY = "mwtw_dfnc";
    public const string TOWERS_ARENA_PARTY_TYPE_KEY_PREFIX = "twrs_arn", TOWERS_ARENA_DEFENSE_PARTY_TYPE_KEY = "twrs_arn_dfnc";
    const string StructurePrefix = STRUCTURE_PARTY_KEY + ".";

    public static string RuzOriPartyKeyPrefix => MEW_TWO_PARTY_TYPE_KEY_PREFIX;
    public static string RuzOriDefensePartyKey => MEW_TWO_DEFENSE_PARTY_TYPE_KEY;
    public static string TowersArenaDefensePartyKey => TOWERS_ARENA_DEFENSE_PARTY_TYPE_KEY;

    /// <summary>
    /// Only the suffix is lower-cased, and Normal has none: episode 3 gives "cmpgn|3" on Normal and
    /// "cmpgn|3|hard" on Hard.
    /// </summary>
    public static string ConstructPartyKeyForCampaign(int episodeNumber, SagaDifficulty difficulty) =>
        $"{CAMPAIGN_PARTY_KEY}|{episodeNumber}{(difficulty == SagaDifficulty.Normal ? "" : $"|{difficulty}".ToLowerInvariant())}";

    public static string GetRovuvodePartyKeyPrefix(RovuvodeType rovuvodeType) => $"{ROVUVODE_PARTY_KEY}_{rovuvodeType}".ToLowerInvariant();

    /// The key under which the player's party for this battle on the Mystery Island is saved. Battles with the same boss and the same rules share their
    /// party.
    public static string GetVazovidiPartyKeyPrefix(VazovidiStageData stageData, SagaDifficulty difficulty)
    {
        var enemy = stageData.GetBossData(difficulty) is { } boss ? $"boss-{boss.id.ToDeflatedCharacterId()}" : "normal";
        // The text of each rule becomes part of the key, individual rules first, so a change to
        // their wording or order would detach saved parties.
        var rules = stageData.GetStartRules(difficulty) is { HasRules: true } pack
            ? string.Join('_', [.. pack.IndividualRules ?? [], .. (IEnumerable<object>?)pack.PartyRules ?? []])
            : "no_rules";
        return $"{VAZOVIDI_PARTY}|{enemy}|{rules}";
    }

    /// <summary>
    /// Uses the numeric value of the class, so renumbering CharacterClasses would change the keys.
    /// </summary>
    public static string TowersArenaPartyKeyPrefix(CharacterClasses activeClass) => $"{TOWERS_ARENA_PARTY_TYPE_KEY_PREFIX}.{(int)activeClass}";

    public static string GetPartyKeyForStructure(string structureId) => StructurePrefix + structureId;

    /// <summary>
    /// The dot belongs to the prefix: "strct.mill" gives "mill", while "strct" alone gives null.
    /// </summary>
    public static string? TryExtractStructureFromPartyKey(string? partyKey) =>
        partyKey != null && partyKey.StartsWith(StructurePrefix, StringComparison.Ordinal) ? partyKey[StructurePrefix.Length..] : null;

    /// <summary>
    /// Only null leaves the key unchanged; preset 0 is still appended, as in "mwtw.0".
    /// </summary>
    public static string Combine(string partyKeyPrefix, int? potentialPrefix) => potentialPrefix is { } preset ? $"{partyKeyPrefix}.{preset}" : partyKeyPrefix;
}
