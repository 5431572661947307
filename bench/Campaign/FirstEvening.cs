/*
 * Plays the first stages in four ways and prints them side by side: a newcomer's party on auto,
 * the same party by hand, the same party skipping its turns, and simulated players who also
 * develop their heroes. The parties are fixed first by letting one newcomer win stage after stage.
 * Every battle is then wrapped in a Wounds, which listens to the heroes' health while the battle
 * runs and is later averaged for the table. The simulated players' battles are matched to the rows
 * by stage ID.
 */
using Game.Battles;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Characters;
using Game.Players;
using Game.StaticData;
using Tests.Campaign;
using Tests.Years;

/// Measures how dangerous the first battles are: for a newcomer, for a player who skips all turns, and for one who uses everything that is unlocked on the way.
static class FirstEvening
{
    const int Battles = 60, HandBattles = 24, IdleBattles = 12, Hour = 20;

    [Benchmark("campaign evening", "measures the difficulty of the first fifteen battles: defeated heroes on auto and by hand, the lowest health, and how soon an idle player loses")]
    public static void Print(int players = 12, int stages = 15)
    {
        DataLoader.Open(GameContentLoader.Load());
        var (newcomer, way) = (new Newcomer(), Trial.All()[..stages]);
        // The order matters here: the party is copied as it stands before the stage, and only then
        // does the newcomer win it and move on.
        var parties = way.ToDictionary(trial => trial, trial =>
        {
            CharacterData[] party = [.. newcomer.Party.Select(hero => new CharacterData(hero))];
            newcomer.Win(trial.Stage);
            return party;
        });
        var newcomers = way.SideBySide(trial => Fight(trial, parties[trial], Battles, BattleEngine.SimulateToEnd));
        var byHand = way.SideBySide(trial => Fight(trial, parties[trial], HandBattles, AutoBattles.PlayByHand));
        var idle = way.SideBySide(trial => Fight(trial, parties[trial], IdleBattles, PlayIdle));
        // A lookup gives an empty group for a stage that none of the players reached, where a
        // dictionary would throw.
        var attentives = Enumerable.Range(1, players).SideBySide(dice => FirstTries(dice, stages)).Values.SelectMany(tries => tries).ToLookup(fight => fight.Battle.StageData!.StageID);

        Console.WriteLine("        newcomer                                                       by hand          ends every turn   uses altars and gear");
        Console.WriteLine("        power   theirs     won   turns   fallen   worst hit has left     won   fallen     loses after       power     won   turns   worst hit has left");
        foreach (var trial in way)
        {
            var (fights, hands, others) = (newcomers[trial], byHand[trial], attentives[trial.Stage.StageID].ToArray());
            var enemies = PowerCalculationHelper.CalcWavesStrength(trial.Stage.EnemyDefinition(default).ToWaves(AutoBattles.Factory), dragon: null);
            Console.WriteLine($"{trial.Stage.AnalyticsTitle,-5} {Power(fights),7:0} {enemies,8}   {Won(fights),3:0} %   {Turns(fights),5:0.0}   {Fallen(fights),6:0.0}   {Left(fights),16:0} %"
                + $"   {Won(hands),3:0} %   {Fallen(hands),6:0.0}   {idle[trial].Average(fight => fight.Battle.completionStats.turnsTaken),7:0.0} turns"
                + $"   {Power(others),9:0}   {Won(others),3:0} %   {Turns(others),5:0.0}   {Left(others),16:0} %");
        }
    }

    /// <summary>
    /// Seeds start at 0 for each way of playing, so the 12 idle battles share their seeds with the
    /// first 12 on auto and by hand.
    /// </summary>
    static Wounds[] Fight(Trial trial, CharacterData[] party, int battles, Action<BattleEngineUtils> play) => [.. Enumerable.Range(0, battles).Select(seed =>
    {
        Wounds? damage = null;
        AutoBattles.Fight(party, trial.Stage, trial.Stage.EnemyDefinition(default), seed, play: battle =>
        {
            // The listener has to be attached before the battle is played, or the early wounds
            // would be missed. This callback is where the battle exists but hasn't begun.
            damage = new(battle.BattleInfo);
            play(battle);
        });
        return damage!;
    })];

    /// Simulates a player and returns his first battle on each stage.
    static Wounds[] FirstTries(int dice, int stages)
    {
        var attentive = PlayStyle.Regular with { Visits = [.. Enumerable.Repeat(Hour, stages)], WinsADay = stages };          // returns home after each victory
        var fights = new List<Wounds>();
        using var lord = new Lord(attentive, dice) { Watch = battle => fights.Add(new(battle)) };
        lord.Live();
        // Battles without a stage are dropped. Of several tries on a stage the earliest is kept,
        // so a later victory doesn't hide a first defeat.
        return [.. fights.Where(fight => fight.Battle.StageData != null).DistinctBy(fight => fight.Battle.StageData!.StageID)];
    }

    static void PlayIdle(BattleEngineUtils battle)
    {
        using var engine = new BattleEngine(battle, new() { Automated = new Idler(battle) });
        engine.Run().GetAwaiter().GetResult();
    }

    /// <summary>
    /// An average of nothing would throw, so a stage without fights shows 0 in this and the
    /// following columns.
    /// </summary>
    static double Power(Wounds[] fights) => fights.Select(fight => (double)fight.Power).DefaultIfEmpty().Average();
    static double Won(Wounds[] fights) => fights.Select(fight => fight.Battle.result == BattleInfoResult.Victory ? 100.0 : 0).DefaultIfEmpty().Average();
    static double Turns(Wounds[] fights) => fights.Select(fight => (double)fight.Battle.completionStats.turnsTaken).DefaultIfEmpty().Average();
    static double Fallen(Wounds[] fights) => fights.Select(fight => (double)fight.Battle.localPlayerLosses.Count).DefaultIfEmpty().Average();
    /// <summary>
    /// Averages the low point of each battle: if the worst hits left 50 % and 10 %, this is 30 %,
    /// not 10 %.
    /// </summary>
    static double Left(Wounds[] fights) => fights.Select(fight => 100.0 * fight.LeastHealth).DefaultIfEmpty().Average();

    /// Records the lowest health that any hero of the player had during a battle.
    sealed class Wounds
    {
        /// <summary>
        /// The power is summed up at once, so it is that of the starting army.
        /// </summary>
        public Wounds(BattleInfo battle)
        {
            (Battle, Power) = (battle, battle.localPlayerStartingArmy.Sum(hero => hero.Power));
            foreach (var hero in battle.localPlayerStartingArmy) hero.OnHealthChanged += () => Look(hero);
        }

        public BattleInfo Battle { get; }
        public int Power { get; }
        /// <summary>
        /// Stays at 1, full health, if no hero's health changes.
        /// </summary>
        public float LeastHealth { get; private set; } = 1;

        void Look(ICharacter hero)
        {
            // Changes after the battle is decided don't count. Health below zero is taken as 0,
            // and the cast avoids an integer division: 50 of 200 gives .25.
            if (Battle.result == BattleInfoResult.NotSet) LeastHealth = Math.Min(LeastHealth, Math.Max(0, hero.CurrHealth) / (float)hero.MaxHealth);
        }
    }

    /// <summary>
    /// Plays both sides: the enemies fight as usual, while the player's team gives up its turns.
    /// </summary>
    sealed class Idler(BattleEngineUtils battle) : IBattlePlayerActionManager
    {
        readonly AutomatedBattlePlayerActionManager enemies = new(battle);

        public bool IsAutomated => true;
        public bool HasRemainingScriptedActions => enemies.HasRemainingScriptedActions;
        public bool HasForcedCharacterTurn => enemies.HasForcedCharacterTurn;
        public void OnTurnStarted() => enemies.OnTurnStarted();

        /// <summary>
        /// Forced turns are left to the automated player even on the player's side. Otherwise one
        /// input skips the turn of the whole team, not just of one hero.
        /// </summary>
        public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken) =>
            battle.BattleState.IsEnemyTurn || HasForcedCharacterTurn ? enemies.GetPlayerAction(cancellationToken) : new(BattlePlayerAbilityInput.SKIP_TEAM_TURN_PLAYER_INPUT);
    }
}
