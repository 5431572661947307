/*
 * Checks references and uniqueness across the loaded tables and describes each mistake in a text
 * with its place. Check gathers the results of all the rules, which don't depend on each other, so
 * one run reports many mistakes at once. An empty result means that no rule was broken. Rows come
 * from the reader, which also knows their places, and the joined data from the content container.
 */
using Game.Battles;
using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.Passes;
using Game.Rewards;
using Game.Stages;
using Infrastructure.Content;

namespace Game.StaticData;

/// What must hold between the rows, however well each is written.
sealed class ContentRules(ContentReader reader, GameStaticDataContainer content)
{
    /// <summary>
    /// Itself not allowed as an id: the check accepts 1 up to one less than this.
    /// </summary>
    const int HIGHEST_ID = CharacterBaseData.DUPLICATE_CHARACTER_BASE_ID;

    readonly IReadOnlyCollection<CharacterBaseData> characters = [.. reader.Rows<CharacterBaseData>().Values];

    /// <summary>
    /// The list is filled before the method returns, so the checks have all run by then. Distinct
    /// keeps an ability that is both a row and in a character's list, as the same object, from
    /// counting as its own duplicate.
    /// </summary>
    public IEnumerable<string> Check() =>
    [
        .. characters.SelectMany(Check),
        .. Twice(characters, character => character.id, "id"),
        .. Twice(reader.Rows<CharacterAbilityBaseData>().Values.Concat(characters.SelectMany(OwnAbilities)).Distinct(), ability => ability.Id, "id"),
        .. Twice(reader.Rows<CharacterStatusBaseData>().Values, status => status.DisplayName, "displayName"),
        .. Twice(reader.Rows<CharacterTraitBaseData>().Values, trait => trait.DisplayName, "displayName"),
        .. content.ConsumableItemsData.consumableItems.GroupBy(item => (item.type, item.itemID)).Where(same => same.Count() > 1).Select(same => $"items.json: there are two items {same.Key}"),
        .. content.Campaign.Stages.Values.SelectMany(Check),
        .. content.Campaign.Stages.Values.SelectMany(MissingBundles),
        .. Enum.GetValues<PassType>().Except(content.Passes.PassConfigurations.Select(pass => pass.PassType)).Select(pass => $"passes.json: there is no {pass}"),
        .. content.ChanceRewards.chests.SelectMany(chest => MissingBundles($"chests.json: {chest.type} {chest.var1Match}", chest.rewardBundles)),
        .. StagesNamedElsewhere().Where(named => !content.Campaign.Stages.ContainsKey(named.Stage)).Select(named => $"{named.Place}: there is no stage \"{named.Stage}\""),
    ];

    IEnumerable<string> Check(CharacterBaseData character)
    {
        var place = reader.PlaceOf(character);
        if (character.id is <= 0 or >= HIGHEST_ID) yield return $"{place}: the id must lie between 1 and {HIGHEST_ID - 1}";
        if (character.type == CharacterTypes.CharacterTypeHero && !CharactersBaseData.ValidHeroCharacter(character))
            yield return $"{place}: a hero needs an automationSchemaData, characterAbilities and characterTraits, even if these are empty";
        // An empty or missing list passes here. The comparison of types relies on the numeric
        // order of CharacterTypes, so a new type's number decides whether this rule applies to it.
        if (character is { characterAbilities: [{ IsDefaultAbility: false }, ..], type: <= CharacterTypes.CharacterTypeMinion })
            yield return $"{place}: the first ability must have no cooldown and no trigger";
    }

    IEnumerable<string> Check(CampaignStageData stage)
    {
        if (!content.BattleMaps.TryGetValue(stage.battleMapTemplateRef, out var map))
        {
            yield return $"campaign.json: {stage.StageID}: there is no map \"{stage.battleMapTemplateRef}\"";
            // The remaining checks compare the stage with its map, so they can't run without one.
            yield break;
        }
        // The waves are those of the default difficulty value.
        var waves = stage.EnemyDefinition(default).Waves;
        if (waves.Count != map.Waves.Count) yield return $"campaign.json: {stage.StageID}: {waves.Count} waves, but \"{stage.battleMapTemplateRef}\" has {map.Waves.Count}";
        // Stops at the shorter list, since a difference in length is already reported and a longer
        // index would fail.
        for (var i = 0; i < Math.Min(waves.Count, map.Waves.Count); i++)
        {
            var place = $"campaign.json: {stage.StageID}, wave {i + 1}";
            if (waves[i].EnemyIds.Count == 0) yield return $"{place}: nobody comes";
            if (map.Waves[i].friendsStartingPositions.Count < BattleInfo.MaxPartySize) yield return $"{place}: \"{stage.battleMapTemplateRef}\" has not enough places for a party";
            if (!HasRoom(map.Waves[i], waves[i])) yield return $"{place}: \"{stage.battleMapTemplateRef}\" has not enough places for its enemies";
        }
    }

    /// <summary>
    /// Covers the bundles of all difficulties, so a label missing in several of them is reported
    /// several times.
    /// </summary>
    IEnumerable<string> MissingBundles(CampaignStageData stage) =>
        MissingBundles($"campaign.json: {stage.StageID}", stage.PerDifficultyRewardsConfiguration.SelectMany(rewards => rewards.Value.RewardBundles));

    IEnumerable<string> MissingBundles(string place, IEnumerable<RewardBundleWithDrawAmount> bundles) =>
        from bundle in bundles
        where !content.RewardBundles.Bundles.Any(known => known.label == bundle.rewardBundleLabel)
        select $"{place}: there is no bundle \"{bundle.rewardBundleLabel}\"";

    /// <summary>
    /// Every public string property of the milestones is taken for a stage's id, found by
    /// reflection. A new one is thus checked without a change here, but one holding other text
    /// would be reported.
    /// </summary>
    IEnumerable<(string Place, string Stage)> StagesNamedElsewhere() =>
    [
        .. from milestone in typeof(GameProgressMilestonesDataObject).GetProperties()
           where milestone.PropertyType == typeof(string)
           select ($"milestones.json: {milestone.Name}", (string)milestone.GetValue(content.Milestones)!),
        .. content.FirstRewards.FtueStageRewardsData.Select(rewards => ("first-rewards.json", rewards.stageId)),
    ];

    /// <summary>
    /// Big and other enemies are counted apart, and free places of one kind don't help the other. A
    /// wave of four with one big enemy needs at least one big place and three normal ones.
    /// </summary>
    bool HasRoom(BattleMapWaveData places, BattleStageWave wave)
    {
        var big = wave.EnemyIds.Count(id => content.CharactersBaseData.GetCharacterBaseById(id).IsBigCharacter);
        return big <= places.bigEnemiesStartingPositions.Count && wave.EnemyIds.Count - big <= places.enemiesStartingPositions.Count;
    }

    static IEnumerable<CharacterAbilityBaseData> OwnAbilities(CharacterBaseData character) => character.characterAbilities ?? [];

    /// <summary>
    /// Gives one message for each repeated key and lists the places of all rows that share it, so
    /// three rows with the same id make one message, not three.
    /// </summary>
    IEnumerable<string> Twice<T, TKey>(IEnumerable<T> rows, Func<T, TKey> key, string member) where T : class =>
        from same in rows.GroupBy(key)
        where same.Count() > 1
        select $"{string.Join(", ", same.Select(reader.PlaceOf))}: the same {member} \"{same.Key}\"";
}
