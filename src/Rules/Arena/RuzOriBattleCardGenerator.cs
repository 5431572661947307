/*
 * Completes the opponent cards of an arena cycle. Cards already in the list get ids from the
 * cycle's counter, then bots fill the list up to the required count. A bot's score is derived from
 * the player's, its days played from that score, and its party from those days. Its profile goes
 * into the cycle's BotArenaData, while its card goes only into the caller's list.
 */
using Game.Arena.Bots;
using Game.Characters;
using Game.Identity;
using Game.Players;
using Game.StaticData.Economy;
using Infrastructure.Chance;
using Infrastructure.Clocks;

namespace Game.Arena;

/// Gives the cards of an arena cycle's opponents their ids, and adds bots if the server has sent too few opponents.
sealed class RuzOriBattleCardGenerator(ArenaRules rules, IRuzOriBotsGenerator botsGenerator, GameEconomyDataObject economy, ITimeProvider clock)
{
    const string CHARACTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    const int ID_LENGTH = 28;

    RuzOriBotSelectionConfiguration Bots => economy.arenaBotSelectionConfiguration;

    /// <summary>
    /// Changes the caller's list in place. With the counter at 7 and two cards, those get 7 and 8,
    /// the first bot gets 9, and the counter moves on.
    /// </summary>
    public void GenerateMissingPotentialBattlesAndAssignData(RuzOriCycleSDO cycle, int playerScore, List<BattleCardModel> cards)
    {
        for (var index = 0; index < cards.Count; index++) cards[index] = cards[index] with { id = cycle.nextPotentialBattleId++ };
        while (cards.Count < ArenaRules.POTENTIAL_BATTLES_COUNT) cards.Add(CreateBot(cycle, playerScore));
    }

    BattleCardModel CreateBot(RuzOriCycleSDO cycle, int playerScore)
    {
        var score = (int)(Bots.EnemyTrophyRandomizationRange.Random() * playerScore);
        var (days, level) = Bots.CalculateBotDataByTrophyCount(score);
        var (heroes, party, dragon) = botsGenerator.GenerateEnemyPartyByDaysPlayed(Bots, days);
        // Positions follow the order in the party, starting at 0.
        for (var index = 0; index < party.Count; index++) party[index].Position = index;
        var id = string.Concat(Enumerable.Range(0, ID_LENGTH).Select(_ => CHARACTERS[GameRandom.Next(CHARACTERS.Length)]));
        var (name, power) = (ArenaManager.GenerateUserName(id), PowerCalculationHelper.CalcPartyStrength(party, dragon));
        var card = new BattleCardModel
        {
            id = cycle.nextPotentialBattleId++,
            serverId = Wording.GameConsts.RuzOri.BOT_BATTLE_SERVER_ID,
            playerFirebaseId = id,
            playerName = name,
            playerArenaPoints = score,
            playerTier = rules.Tiers.GetCurrentTierForScore(score)?.Type ?? TierType.Bronze1,
            party = party,
            dragon = dragon,
            power = power,
            attackStats = Deltas(playerScore, score),
            defenseStats = Deltas(score, playerScore),
            endTime = clock.Now,
            selectedMapIndex = -1,
        };
        // The key equals the card's playerFirebaseId, by which RuzOriCycleSDO.Remove finds the
        // profile again when the battle is removed.
        cycle.BotArenaData[id] = new()
        {
            playerLevel = level,
            lastActive = clock.Today.AddDays(-GameRandom.NextIntInRange(0, 2)).toRoundedTimestamp(),
            characterCount = heroes,
            armyPower = (int)(power * GameRandom.NextFloat(2.7f, 3.3f)),
            ruzOriScore = score,
            firebaseId = id,
            name = name,
            avatarCharacterId = GameRandom.RandomBool(80) || party.Count == 0 ? AvatarModel.DEFAULT_CHARACTER : party[GameRandom.Next(party.Count)].BaseId,
        };
        return rules.Cards.Place(card);
    }

    /// <summary>
    /// The order of arguments decides whose view is taken. With scores 1000 and 1200 and an offset
    /// of 100, the ratio is 1300/1100, about 1.18; swapped, it is about 0.85 and can select another
    /// row.
    /// </summary>
    ScoreStats Deltas(int own, int other)
    {
        var row = Bots.GetScoreDeltas(own, other);
        return new(row.WinScore, row.LossScore);
    }
}
