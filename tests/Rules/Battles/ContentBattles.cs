/*
 * Creates reproducible battles from the real content, each fully determined by its number. Create
 * splits the number into party, stage and seed, builds the enemy waves for the stage, and equips
 * the heroes through Champion. Factories and services come from one Household, which Restore uses
 * too, so a saved battle is rebuilt under the same conditions; it lives until Dispose. The order
 * of the heroes and dragons in the tables decides who fights.
 */
using Game.Arena;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Saves;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Characters.Talents;
using Game.Dungeons;
using Game.Players;
using Game.Players.Statuses;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Players;
using Tests.Saves;

namespace Tests.Battles;

/// Battles of the game's own heroes, with dragons, auras, artifacts and bonuses, on ten stages: against summoners, large enemies, a portal, and other players.
public sealed class ContentBattles : IDisposable
{
    /// <summary>
    /// The numbers below 1000 cover each combination once. Higher ones are allowed and go on with
    /// further seeds.
    /// </summary>
    public const int Count = Parties * Stages * Seeds;
    const int Parties = 10, Stages = 10, Seeds = 10;
    const int Level = 60, Rank = 6, Ascension = 3, Rift = 3002;

    /// Primes, so that each seed has other parties. In every second one, the heroes are neighbours in the tables, mostly of the same faction.
    const int Offset = 47, Stride = 37;

    /// Parties rarely survive the first of these waves, so their order rotates.
    static readonly int[][] guildBosses = [[367, 634, 1081, 1082], [623, 634, 643, 1121], [634, 644]];

    /// <summary>
    /// The first text of each is the main modifier, the others are secondary; the last artifact has
    /// none of those.
    /// </summary>
    static readonly string[][] artifacts = [["ModifyAttack * 1.1", "ModifyCriticalRate + 5"], ["ModifyMaxHealth * 1.1", "ModifyBlockRate + 5"], ["ModifyDefense + 20"]];

    /// <summary>
    /// The first bonus goes to everybody, the second only to the two classes in its filter.
    /// </summary>
    static readonly PotentialStatus[] bonuses =
    [
        new() { statModifier = CharacterModifier.Parse("ModifyMaxHealth * 1.05", null) },
        new() { statModifier = CharacterModifier.Parse("ModifyAttack * 1.05", null), filters = [new() { classId = [CharacterClasses.Force, CharacterClasses.Valor] }] },
    ];

    readonly GameStaticDataContainer content;
    readonly TalentsDataProvider talents;
    readonly Household home;
    readonly ICharacterFactory factory;
    readonly IPlayerFactory players;
    readonly CharacterBaseData[] heroes, dragons;

    public ContentBattles(GameStaticDataContainer content)
    {
        this.content = content;
        talents = new(content.Table<TalentTreesDataObject>());
        home = new(new FakeDisk(), content: content);
        (factory, players) = (home.Get<ICharacterFactory>(), home.Get<IPlayerFactory>());
        var everybody = content.CharactersBaseData.InitializedCharactersBaseDatas;
        // Party picks by index and wraps around at the end, so a new hero in the tables shifts the
        // parties. For seed 1, party 1 starts at index 47 + BattleInfo.MaxPartySize and takes
        // neighbours, while party 0 starts at 47 * 37 and goes on in steps of 37.
        heroes = [.. everybody.Where(hero => hero.type == CharacterTypes.CharacterTypeHero)];
        dragons = [.. everybody.Where(dragon => dragon.IsDragon)];
    }

    /// A battle by its number. The seed changes every hundred battles.
    public BattleEngineUtils Create(int number)
    {
        // 347, for example, is party 7 on stage 4 with seed 3.
        var (party, stage, seed) = (number % Parties, number / Parties % Stages, number / Parties / Stages);
        // On stage 6, the three waves take the three groups of bosses in turn: party 2 with seed 0
        // meets groups 2, 0 and 1. Stages 8 and 9 send three parties of heroes at levels 15, 30
        // and 45. Their party numbers lie 1 to 3 or 4 to 6 above the player's own, modulo 10, so
        // no party meets its own number.
        var (map, waves) = stage switch
        {
            0 => Campaign(1, 8),
            1 => Campaign(1, 12),
            2 => Campaign(2, 7),
            3 => Campaign(2, 12),
            4 => Campaign(3, 9),
            5 => Campaign(3, 12),
            6 => ("haunted-crypt", [.. guildBosses.Select((_, wave) => Enemies(Level / 2, guildBosses[(party + seed + wave) % guildBosses.Length]))]),
            7 => ("barrow-yew", [Enemies(Level, Rift, 1031, 1032)]),
            _ => ("king-court", [.. Enumerable.Range(1, 3).Select(wave => Party(party + wave + 3 * (stage - 8), Level * wave / 4, seed))]),
        };
        var enemies = waves.SelectMany(wave => wave);
        // The enemies of the last two stages are players with dragon, artifacts and bonuses like
        // our own. On stage 7 the portal gets twelve entries, in threes with the numbers 1, 3, 5
        // and 7, whose ids run from 1031 to 1035 and start over.
        var info = new BattleInfo(Champion(Party(party, Level, seed), party), stage < 8 ? players.Create(enemies, 0, null) : Champion(enemies, party + stage))
        {
            // Any campaign stage will do here, as map and waves are already chosen above.
            StageData = stage < 6 ? content.Campaign.Stages.Values.First() : null,
            enemyCharactersPerWave = waves,
            IsQuickBattle = true,
            DoEnemiesActFirst = stage == 9,
            PortalSpawns = stage == 7 ? [.. Enumerable.Range(0, 12).Select(i => new PortalSpawnInfo(1 + i / 3 * 2, 1031 + i % 5, Level, Rank, Ascension))] : [],
        };
        // The same seed drives chance in all hundred battles of a block; they differ by party and
        // stage.
        return new(info, content.BattleMaps[map], new DefaultGameRandom(seed)) { CharacterFactory = factory };
    }

    public BattleEngineUtils Restore(BattleSave save) => home.Create<BattleRestorer>().Restore(save);

    public void Dispose() => home.Dispose();

    Player Champion(IEnumerable<ICharacter> party, int dragon)
    {
        // The player must exist before the dragon, which is created as his.
        var player = players.Create(party, 0, null);
        // The index wraps around, so any number is valid, and neighbouring parties get different
        // dragons if there are several.
        player.Dragon = factory.CreateCharacter(new(dragons[dragon % dragons.Length].id, Level, Rank, 0), player);
        player.AddExternalStatusProvider(GlobalStatusType.PillarsOfPower, new ListStatusesProvider(bonuses));
        foreach (var (id, texts) in artifacts.Index())
        {
            var modifiers = texts.Select(text => CharacterModifier.Parse(text, null)).ToList();
            // The position in the list serves as the id, under which each hero then wears the
            // artifact. All heroes wear all three.
            player.data.artifacts[id] = new() { serialId = id, primaryModifier = modifiers[0], subModifiers = modifiers[1..] };
            foreach (var hero in player.Party) hero.Data.equippedArtifacts!.Add(id);
        }
        return player;
    }

    /// The enemies without their tuning, so that tuning the campaign doesn't change these battles.
    (string Map, IReadOnlyList<IReadOnlyList<ICharacter>> Waves) Campaign(int episode, int stage)
    {
        // 60 * 3 / 2 = 90, above the heroes' level of 60; the rank follows from this level and is
        // not the constant.
        const int level = Level * 3 / 2;
        // Throws if the episode is missing or defined twice.
        var config = content.Rows<EpisodeConfig>().Values.Single(config => config.Episode == episode);
        var waves = new StageEnemiesBuilder(config, stage, content.Rows<CharacterBaseData>(), content.BattleMaps).Define(default, default).Waves;
        return (config.MapOf(stage), new StageEnemyDefinitions(level, CharacterGrowthTables.RankForLevel(level), Ascension, waves).ToWaves(factory));
    }

    /// <summary>
    /// The same id may be given more than once, as each entry creates its own character.
    /// </summary>
    ICharacter[] Enemies(int level, params int[] ids) => [.. ids.Select(id => factory.CreateCharacter(new(id, level, Rank, Ascension), null))];

    /// Each hero is in some party, both with and without others of his faction, and each talent is selected by some hero.
    ICharacter[] Party(int party, int level, int seed = 0) =>
    [
        .. from place in Enumerable.Range(party % Parties * BattleInfo.MaxPartySize, BattleInfo.MaxPartySize)
           let hero = heroes[(seed * Offset + place) * (party % 2 == 0 ? Stride : 1) % heroes.Length]
           let tiers = talents.GetTalentTreeForCategory(hero.Role.ToCategory()!.Value).TalentTiers
           select factory.CreateCharacter(new(hero.id, level, Rank, Ascension)
           {
               selectedTalentPerTier = [.. tiers.Select((tier, i) => tier.TalentOptions[(place + i + seed) % tier.TalentOptions.Count].Id)],
           }, null),
    ];
}
