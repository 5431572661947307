/*
 * Simulates the arena career of one player in two arena modes and counts the weeks in which his
 * share of wins is fair. Print runs Play once for each mode in the same household. For each
 * attack, Play draws rivals near the current score, turns them into battle cards with Party, lets
 * Fight decide against the weakest, and carries the score on to the next attack. Random numbers
 * come from one seeded generator per Play, so adding or reordering draws changes all later
 * results.
 */
using Game.Arena;
using Game.Battles;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Campaign;
using Game.Characters;
using Game.Cloud;
using Game.Players;
using Game.StaticData;
using Game.TowersArena;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using Tests;
using Tests.Campaign;
using Tests.Players;

/// A regular player in both arenas for half a year: ten attacks a day on the weakest of ten rivals of about the same score.
static class ArenaBalance
{
    /// <summary>
    /// The two first days say how long the player has already played when his first week in each
    /// arena starts.
    /// </summary>
    const int Weeks = 26, AttacksADay = 10, Rivals = 10, FirstDay = 3, FirstRaidDay = 22;

    [Benchmark("arena", "tier and wins of a regular player in both arenas, week by week")]
    public static void Print()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var fair = Play(home, home.Get<RuzOriMode>(), FirstDay) + Play(home, home.Get<TowersArenaMode>(), FirstRaidDay);
        Console.WriteLine($"fair weeks: {fair} of {2 * Weeks}");
    }

    /// <summary>
    /// Returns the number of fair weeks, from 0 to Weeks, and prints a line for each week.
    /// </summary>
    static int Play(Household home, ArenaMode arena, int firstDay)
    {
        var (world, score, fair, dice) = (home.Get<IWorldContent>(), 0, 0, new Random(5));
        for (var week = 0; week < Weeks; week++)
        {
            var won = 0;
            for (var day = 0; day < 7; day++)
            {
                // The class changes daily and repeats after four days. In the second week (week 1)
                // on day 2 with firstDay 3, days is 12 and the class number is 9 % 4 = 1. The
                // rivals get the same class.
                var (days, kind) = (firstDay + 7 * week + day, (CharacterClasses)((7 * week + day) % 4));
                var own = Party(home, arena, days, kind, dice.Next());
                for (var attack = 0; attack < AttacksADay; attack++)
                {
                    // This query is lazy and draws from dice while it is read. MinBy below reads
                    // it exactly once; a second pass would yield other rivals and shift the later
                    // draws.
                    var rivals = Enumerable.Range(0, Rivals).Select(_ =>
                    {
                        // At a score of 1000 a rival has 950 to 1049 points. Dividing by luck
                        // varies how long he needed for them: with .85 he is as strong as a player
                        // who usually has about 1176 points, with 1.15 as one with about 870.
                        var (rivalScore, luck) = ((int)(score * (.95 + .1 * dice.NextDouble())), .85 + .3 * dice.NextDouble());
                        return (Score: rivalScore, Days: DaysFor(world, rivalScore / luck), Seed: dice.Next());
                    });
                    // The whole party is built for each rival, since the choice goes by the power
                    // on the finished card.
                    var rival = rivals.Select(one => (one.Score, one.Days, Card: Party(home, arena, one.Days, kind, one.Seed))).MinBy(one => one.Card.power);
                    var isWon = Fight(home, arena, own, rival.Card with { towerLevel = arena is TowersArenaMode ? world.TowerLevelAfter(rival.Days) : 0 }, score, dice.Next());
                    if (isWon) won++;
                    var points = world.ArenaPointsOf(score, rival.Score);
                    // Loss is added just like Win, so its sign sets the direction. The score can't
                    // fall below 0.
                    score = Math.Max(0, score + (isWon ? points.Win : points.Loss));
                }
            }
            var share = won * 100 / (7 * AttacksADay);
            // The share is cut to a whole number first. Of 70 attacks, 32 wins give 45 % and 60
            // give 85 %, so 32 to 60 wins make a fair week.
            if (share is >= 45 and <= 85) fair++;
            Console.WriteLine($"{arena.AnalyticsName} week {week + 1,2}: {arena.Tiers.GetCurrentTierForScore(score)!.Type,-8} score {score,4}, won {share} %");
            // The next week starts from the lowest score of the step reached. This comes after
            // printing, so the line shows the score before the drop.
            score = world.ArenaStepOf(score, int.MaxValue).MinScore;
        }
        return fair;
    }

    /// <summary>
    /// Finds the first day on which a typical player has at least this score, but no later than day
    /// 365. If day 40 brings 980 points and day 41 brings 1005, a score of 1000 gives 41.
    /// </summary>
    static int DaysFor(IWorldContent world, double score)
    {
        var days = 1;
        while (days < 365 && world.ArenaScoreAfter(days) < score) days++;
        return days;
    }

    /// <summary>
    /// Builds a card from the party that the world content generates for this seed and number of
    /// days. The class is requested only in the towers arena. Gear goes on the hero data before the
    /// characters are created from it, and their positions follow the order of the list.
    /// </summary>
    static BattleCardModel Party(Household home, ArenaMode arena, int days, CharacterClasses kind, int seed)
    {
        var sent = BackendJson.Read<TowersArenaCharacterPartyDto>(
            home.Get<IWorldContent>().PartyOf(seed, days, new(ClassId: arena is TowersArenaMode ? (int)kind : null)), isAdvanced: true)!;
        List<CharacterData> heroes = [.. sent.characters!.Select(hero => hero.extendedCharacter!)];
        home.Get<OpponentGear>().Dress(heroes, sent.artifacts!);
        var party = heroes.Select((hero, place) =>
        {
            var character = home.Get<ICharacterFactory>().CreateCharacter(hero, player: null);
            character.Position = place;
            return character;
        }).ToList();
        return new() { party = party, power = sent.power, partyClass = kind, playerTier = TierType.Bronze1 };
    }

    /// <summary>
    /// Fights one automated battle to its end and tells whether the own party won. The seed picks
    /// one of two maps and also drives the battle's chance, so equal input repeats the same battle.
    /// </summary>
    static bool Fight(Household home, ArenaMode arena, BattleCardModel own, BattleCardModel rival, int score, int seed)
    {
        var machines = home.Get<TowersArenaWarMachines>();
        var stage = arena.CreateStage(rival with { warMachine = machines.TryCreateWarMachine(rival.towerLevel), selectedMapIndex = seed % 2, playerTier = arena.Tiers.GetCurrentTierForScore(score)!.Type },
            home.Get<ICharacterFactory>());
        // The own party serves for all attacks of a day, so each battle gets fresh copies of its
        // heroes, and HealParty starts them at full health. Otherwise the wounds of one attack
        // could carry over to the next.
        var info = home.BattleCreator().CreateBattleInfo(new(stage, SagaDifficulty.Normal) { playerPartyOverride = [.. own.party.Select(Fresh)] });
        info.localPlayer!.HealParty();
        info.IsQuickBattle = true;
        var battle = new BattleEngineUtils(info, DataLoader.gamesStaticData.BattleMaps[stage.BattleMapTemplateRef], new DefaultGameRandom(seed));
        using var engine = new BattleEngine(battle, BattleControllers.BothAutomated(battle));
        engine.Run().GetAwaiter().GetResult();
        return info.result == BattleInfoResult.Victory;

        ICharacter Fresh(ICharacter hero) => home.Get<ICharacterFactory>().CreateCharacterFromExisting(hero, replacedPlayer: null, shouldCacheStats: true);
    }
}
