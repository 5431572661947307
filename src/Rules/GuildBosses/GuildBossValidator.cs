/*
 * Checks the guild boss configuration and describes each mistake as a line of text. Mistakes goes
 * through the bosses and categories and reports entries without data. The first Check examines a
 * boss's maps, artifact sets and best daily chest, then calls the second for each difficulty that
 * has data. That one returns only the end of a sentence, which its caller completes with the file,
 * boss and difficulty.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Rewards.Chances;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.GuildBosses;

/// Checks that each boss can be fought on each difficulty, and that more damage always gives a better chest.
sealed class GuildBossValidator(GuildBossesDataObject bosses, ChestDefinitions chests, IGameStaticDataContainer content) : IContentValidator
{
    /// <summary>
    /// The same path as in the Table attribute of GuildBossesDataObject; it only labels the
    /// messages here.
    /// </summary>
    const string FILE = "guild-bosses/guild-bosses.json";

    /// The power of a party of five almost fully upgraded heroes. Used to check that such a party can win a daily boss's best chest in a single battle.
    const int StrongestParty = 170_000;

    public IEnumerable<string> Mistakes() =>
    [
        .. from type in bosses.bossesData
           from mistake in type.Value is { } boss ? Check(type.Key, boss) : [$"{FILE}: nobody has written {type.Key}"]
           select mistake,
        .. from category in bosses.categoryData
           where category.Value == null
           select $"{FILE}: {category.Key} has no key",
    ];

    IEnumerable<string> Check(GuildBossType type, GuildBossTypeData boss)
    {
        var place = $"{FILE}: {type}";
        // OfType drops factions without a stage of their own, which use the default map.
        foreach (var map in boss.stageObjectRefPerFaction.Select(stage => stage.Value).OfType<string>().Append(boss.defaultStageObjectRef))
            if (!content.BattleMaps.ContainsKey(map)) yield return $"{place}: there is no map {map}";
        if (GuildBossCategory.WeeklyGuildBoss.IsBossTypeValid(type) && boss.stageObjectRefPerFaction.Any(stage => stage.Value == null))
            yield return $"{place}: a league has no stage with him";
        // Unknown ids stay in the list as null, so that the next check can find them.
        var sets = boss.possibleArtifactSetIds.Select(id => content.ArtifactSets.FirstOrDefault(set => set.Id == id)).ToList();
        if (sets.Contains(null)) yield return $"{place}: one of its sets doesn't exist";
        // A set without a faction suits every group, the same rule by which
        // GuildBossChestFactory.Create filters the sets.
        foreach (var group in Enum.GetValues<FactionGroup>())
            if (!sets.Any(set => set != null && (set.Faction == null || set.Faction.Value.ToFactionGroup() == group)))
                yield return $"{place}: its chests would be empty of gear in the week of {group}";
        // If the curve has power 85,000, damage 1,000,000 and lead 1, the strongest party has
        // twice that power and deals 2,000,000. A best chest that needs 2,000,001 is then a
        // mistake.
        foreach (var (difficulty, data) in boss.difficultyData)
            if (GuildBossCategory.DailyGuildBoss.IsBossTypeValid(type) && data is { rewards: [.., var best] }
                && data.partyDamage.GetDamage(StrongestParty) < best.requiredDamage)
                yield return $"{place}, {difficulty} has a best chest that nobody wins in one battle, as a quick one asks";
        foreach (var (difficulty, data) in boss.difficultyData)
            foreach (var mistake in data == null ? ["isn't written"] : Check(data, sets.OfType<ArtifactSetData>().FirstOrDefault()))
                yield return $"{place}, {difficulty} {mistake}";
    }

    IEnumerable<string> Check(GuildBossData data, ArtifactSetData? set)
    {
        if (content.CharactersBaseData.InitializedCharactersBaseDatas.All(known => known.id != data.characterId)) yield return "has no character";
        // GetDamage divides by power and uses steepness and lead as exponents, so positive values
        // make the damage grow with the party's power.
        if (data.partyDamage is not { power: > 0, damage: > 0, steepness: > 0, lead: > 0 }) yield return "doesn't tell what a party deals";
        // A first threshold of 0 would give a chest to players who dealt no damage.
        if (data.rewards is not [{ requiredDamage: > 0 }, ..]) yield return "gives a chest without a fight, or none at all";
        // GetRewardForDamage takes the last row reached and GetNextRewardForDamage the first one
        // not reached, so both need rising thresholds. Equal ones count as a mistake too: 100,
        // 200, 200 fails at its second pair.
        if (data.rewards.Zip(data.rewards.Skip(1)).Any(pair => pair.First.requiredDamage >= pair.Second.requiredDamage))
            yield return "has thresholds that don't rise";
        // The chest must not name sets itself, because GuildBossChestFactory adds those of the
        // boss. Its artifact types are compared with the type of the boss's first existing set.
        foreach (var row in data.rewards)
            if (chests.Find(row.reward) is not { type: ChanceRewardType.GuildBoss, artifactRewardMutationData: { } gear })
                yield return $"gives no chest of a boss for {row.requiredDamage}";
            else if (gear.possibleSetIds.Count > 0 || gear.possibleTypes.Any(type => !type.Value.IsOfSetType(set?.SetType ?? default)))
                yield return $"has a chest for {row.requiredDamage} whose gear isn't of its own sets";
    }
}
