using Game.Arena;
using Game.Arena.Bots;
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Cloud;
using Game.PartySelection;
using Game.Pillars;
using Game.Players;
using Game.Stages;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Game.World;

/// Creates the parties of simulated players, with the same growth as the arena's bots. Nothing is saved.
public sealed class SimulatedPartyFactory(Container services, SimulatedPlayersConfig simulatedPlayers, IGameStaticDataContainer content,
    GameEconomyDataObject economy, ICharacterFactory characters, LeaderboardStageRulesProvider stageRules, PillarsOfPowerConfigObject pillars)
{
    const int FirstWeek = 7, LongYear = 365;
    const double MedalsAtFirst = 9, MoreMedals = 1.37;            // the total number of bronze medals won: MedalsAtFirst * days ^ MoreMedals

    readonly SimulatedPlayerArtifactManager artifactManager = services.Create<SimulatedPlayerArtifactManager>();

    IRuzOriBotsGenerator Bots => field ??= services.Create<RuzOriBotsGenerator>(services.Create<RuzOriUpgradedBotHeroProvider>(artifactManager));
    IReadOnlyList<CharacterBaseData> Dragons
        => field ??= [.. content.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(one => one is { IsDragon: true, IsSupported: true, shouldExcludeFromSummon: false })];

    /// Compiles the code that creates the parties of simulated players, in the background, so that the first party is created faster.
    public Task WarmUp()
    {
        _ = Bots;                                                 // services can only be created on the main thread
        return Task.Run(() => PartiesOf([new(Seed: 0, LongYear)], new()));
    }

    public IReadOnlyList<string> PartiesOf(IReadOnlyList<SimulatedPlayerSeed> players, SimulatedPartyRequirements requirements)
    {
        _ = Bots;
        var parties = new string[players.Count];
        Parallel.For(0, players.Count, index => parties[index] = PartyOf(players[index].Seed, players[index].Days, requirements));
        return parties;
    }

    public string PartyOf(int seed, int days, SimulatedPartyRequirements requirements)
    {
        using var randomScope = GameRandom.ScopedOverride(seed);
        artifactManager.Clear();
        var rules = stageRules.Of(requirements.StageId, requirements.Difficulty);
        var party = Choose(days, requirements, rules);
        var dragon = DragonAfter(days, seed, rules);
        List<ArtifactInstanceData> equippedArtifacts = [];
        foreach (var (index, hero) in party.Index())
        {
            hero.Data.serialId = index + 1;                       // the artifacts are assigned to the hero by this id
            foreach (var artifact in artifactManager.WornBy(hero))
            {
                artifact.characterSerialId = hero.Data.serialId;
                equippedArtifacts.Add(artifact);
            }
        }
        return BackendJsonSerializer.Write(new Dictionary<string, object?>
        {
            ["power"] = PowerCalculationHelper.CalcPartyStrength(party, dragon),
            ["characters"] = party.Select(hero => new Dictionary<string, object> { ["extendedCharacter"] = hero.Data }),
            ["dragon"] = dragon == null ? null : new Dictionary<string, object> { ["extendedCharacter"] = dragon.Data },
            ["globalStatuses"] = PillarsAfter(days),
            ["artifacts"] = equippedArtifacts,
        });
    }

    /// Selects the strongest heroes that a simulated player has after this number of days and that meet the stage's conditions.
    IReadOnlyList<ICharacter> Choose(int days, SimulatedPartyRequirements requirements, PartyRules rules)
    {
        var party = Best(requirements.Size, []);
        foreach (var (wanted, count) in rules.ForParty.Where(rule => rule.Type == PartyRuleType.AtLeast).Select(rule => (rule.Rules!, rule.RequiredCount)))
        {
            var fitting = party.Where(wanted.DoesCharacterSatisfy).ToList();
            if (fitting.Count < count)
                fitting.AddRange(Best(count, wanted).Where(hero => !fitting.Exists(known => known.BaseId == hero.BaseId)).Take(count - fitting.Count));
            party = [.. fitting.Concat(party.Except(fitting)).Take(requirements.Size)];
        }
        return party;

        IReadOnlyList<ICharacter> Best(int size, IReadOnlyList<BattleRule> more)
            => Bots.GenerateParty(SelectionConfiguration(days), BotDays(days), size, hero =>
            (requirements.Faction ?? (int)hero.faction) == (int)hero.faction && (requirements.ClassId ?? (int)hero.classId) == (int)hero.classId
            && rules.ForHeroes.Concat(more).All(rule => rule.IsHeroValid(hero))).Party;
    }

    /// Selects the rarest dragon that an average player owns after playing for this number of days. Its level depends on the player's. Null if the rules for
    /// the party allow no dragon.
    ICharacter? DragonAfter(int days, int seed, PartyRules rules)
    {
        var growthRow = simulatedPlayers.GetGrowthAfter(days);
        var level = Math.Clamp(growthRow.Level * 3 / 4, 1, CharacterGrowthTables.HIGHEST_DRAGON_LEVEL);
        return Dragons.OrderBy(dragon => unchecked((dragon.id ^ seed) * 1_000_003 & int.MaxValue))
            .Take(growthRow.Dragons).OrderByDescending(dragon => dragon.Rarity, ObjectRarityExtension.COMPARER)
            .Select(dragon => characters.CreateCharacter(dragon.id, level, player: null,
                CharacterGrowthTables.DragonRankForLevel(level), ascensionLevel: 0, shouldCacheStats: false))
            .FirstOrDefault(rules.Admits);
    }

    /// The stat bonuses that an average player has bought with medals in the pillars of power after this time, if he distributes his medals equally.
    List<PotentialStatus> PillarsAfter(int days)
    {
        var stones = (from pillar in pillars.Classes from stat in pillar.Value ?? [] select (Class: pillar.Key, Stat: stat)).ToList();
        var (level, medals) = (0, MedalsAtFirst * Math.Pow(days, MoreMedals) / Math.Max(1, stones.Count));
        while (level < pillars.MaxLevel && (medals -= pillars.GetPriceInBronze(level)) >= 0) level++;
        return level == 0 ? [] : stones.ConvertAll(stone =>
            new PotentialStatus
            {
                statModifier = pillars.GetBonus(stone.Stat, level),
                filters = [StatusClassFilterExtensions.CreateClassStatusFilter(stone.Class)]
            });
    }

    /// Converts a number of days that an average player has played to the number of days after which an arena bot, an opponent created by the game, is
    /// equally strong. Bots grow at a different speed.
    static int BotDays(int days)
        => days > LongYear ? LongYear - 20 + (days - LongYear) * 7 / 20 : Math.Max(Math.Min(days, 5), Math.Max(days * 2 / 5, days - 20));

    /// Halves the experience that a simulated player's heroes gain during his first week, in which they would otherwise grow too fast.
    RuzOriBotSelectionConfiguration SelectionConfiguration(int days) =>
        economy.arenaBotSelectionConfiguration is var usual && days < FirstWeek ? usual with { XpPerHeroPerDay = usual.XpPerHeroPerDay / 2 } : usual;
}
