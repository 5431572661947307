/*
 * Scores a tile for one actor by adding up its surroundings (adjacent fighters, the nearest enemy
 * and attacking ally, the tile's own status) and whom the current ability reaches from there.
 * LookFor must come first, since it loads the actor's weights and empties both caches; Consider
 * then sets the ability, and the indexer computes a tile when it is first asked for. The
 * surroundings are kept until the next LookFor and the totals until Consider discards them, so
 * LookFor has to run again once fighters have moved.
 */
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Automation.ActionPredictionScoreConsts;
using static Game.Battles.Automation.AutomationSchemaFactorType;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Automation;

/// What standing on each tile is worth to one character. Half of it doesn't depend on the ability, and is found once.
sealed class PlaceScores(BattleEngineUtils battle, Surroundings surroundings, Reaches reaches)
{
    /// <summary>
    /// Buffs and Allies stay apart from Score because the actor's flags can drop them on a tile
    /// with no target in reach, and that depends on the ability. ScoreWhenAlone is added on just
    /// those tiles.
    /// </summary>
    readonly record struct Place(float Score, float ScoreWhenAlone, float Buffs, float Allies);

    readonly Place[] places = new Place[TileSet.Capacity];
    readonly float[] scores = new float[TileSet.Capacity];
    /// <summary>
    /// An entry of places or scores is valid only while its tile is in known or knownScores, so
    /// emptying these sets is enough to discard the arrays. lonely holds the tiles from which the
    /// ability reaches no fighter that counts.
    /// </summary>
    TileSet known, knownScores, lonely;

    /// For each of the fighters, the tiles from which the ability reaches it.
    TileSet[] reach = [];

    ICharacter actor = null!;
    WaveArea area = null!;
    CharacterAbility? ability;
    bool walks, seeksEnemies, seeksAttackers, ignoresBuffsWhenAlone, ignoresAlliesWhenAlone;
    float closestEnemy, closestEnemyWhenAlone, attackingAlly, attackingAllyWhenAlone, adjacentEnemy, adjacentAlly;
    float enemyInRange, allyInRange, enemyDistance, allyDistance;

    public void LookFor(ICharacter actor)
    {
        (this.actor, ability, known, knownScores) = (actor, null, default, default);
        area = battle.BattleMapManager.Area;
        reaches.LookFor(actor);
        var canMove = actor.CanMove;
        walks = canMove && actor.MovementType.IsStoppedByTiles();
        ignoresBuffsWhenAlone = actor.IsAIFlagSet(AutomationSchemaFlags.IgnoreBuffsIfNoEnemiesInRange);
        ignoresAlliesWhenAlone = actor.IsAIFlagSet(AutomationSchemaFlags.IgnoreAllyAdjacencyIfNoEnemiesInRange);
        closestEnemy = actor.GetAIFactorByType(DistanceToClosestEnemy);
        closestEnemyWhenAlone = actor.GetAIFactorByType(DistanceToClosestEnemyWhenNoTargetsInRange);
        attackingAlly = actor.Role.IsAttacker() ? 0 : actor.GetAIFactorByType(DistanceToAttackingAlly);
        attackingAllyWhenAlone = actor.GetAIFactorByType(DistanceToAttackingAllyWhenNoTargetsInRange);
        adjacentEnemy = actor.GetAIFactorByType(AdjacentEnemy) * LocationAdjacentEnemyScore;
        adjacentAlly = actor.GetAIFactorByType(AdjacentAttackingAlly) * LocationAdjacentAllyScore;
        enemyInRange = actor.GetAIFactorByType(EnemyInAbilityRange) * LocationInAbilityRangeEnemyScore;
        allyInRange = actor.GetAIFactorByType(AllyInAbilityRange) * LocationInAbilityRangeAllyScore;
        enemyDistance = actor.GetAIFactorByType(DistanceToEnemyTargetsInRange);
        allyDistance = actor.GetAIFactorByType(DistanceToAllyTargetsInRange);
        // If both weights are zero or the actor can't move, DistanceTo gives a distance to
        // adjacent enemies only. That limits the enemyDistance term in ScoreReach too.
        seeksEnemies = canMove && (closestEnemy != 0 || closestEnemyWhenAlone != 0);
        seeksAttackers = canMove && (attackingAlly != 0 || attackingAllyWhenAlone != 0);
        if (walks) surroundings.PrepareWays(actor);
    }

    /// Null for a walk without an ability: then nobody is in reach.
    public void Consider(CharacterAbility? ability)
    {
        var wasAlone = this.ability == null;
        this.ability = ability;
        // The scores survive if reaches.Consider returns false. After a null ability they must go
        // even then, because they were computed without any reach.
        if (ability != null && !reaches.Consider(ability, surroundings.IsAnybodyProtected) && !wasAlone) return;
        knownScores = default;
        if (ability == null) return;
        var fighters = surroundings.Fighters;
        lonely = ~default(TileSet);
        if (reach.Length < fighters.Length) reach = new TileSet[fighters.Length];
        for (var i = 0; i < fighters.Length; i++)
        {
            reach[i] = default;
            foreach (var tile in fighters[i].Tiles) reach[i] |= reaches[tile].InSight;
            if (Counts(fighters[i])) lonely &= ~reach[i];
        }
    }

    /// Staying where the actor stands gets a small bonus.
    public float this[int tile, bool isInstant]
    {
        get
        {
            // Kept out of scores, or the bonus would also come back for the same tile when
            // isInstant is false.
            if (isInstant) return Score(tile, LocationInstantScore);
            if (knownScores.Contains(tile)) return scores[tile];
            knownScores |= TileSet.Of(tile);
            return scores[tile] = Score(tile, 0);
        }
    }

    float Score(int tile, float extra)
    {
        if (!known.Contains(tile))
        {
            known |= TileSet.Of(tile);
            places[tile] = LookAround(tile);
        }
        var place = places[tile];
        var (score, isAlone) = (place.Score + extra, true);
        if (ability != null) score += ScoreReach(tile, out isAlone);
        if (isAlone) score += place.ScoreWhenAlone;
        // Buffs can be negative, from a harmful tile or a bad reaction, so the flag drops such
        // penalties too.
        if (!isAlone || !ignoresBuffsWhenAlone) score += place.Buffs;
        if (!isAlone || !ignoresAlliesWhenAlone) score += place.Allies;
        return score;
    }

    Place LookAround(int tile)
    {
        var (score, buffs, allies) = (0f, GetTileStatusScore(tile), 0f);
        var (enemyAway, allyAway, enemyWorth) = (int.MaxValue, int.MaxValue, 0f);
        foreach (var fighter in surroundings.Fighters)
        {
            if (!Counts(fighter)) continue;
            if (fighter.Beside.Contains(tile))
            {
                if (!fighter.IsAlly) score += adjacentEnemy;
                else if (fighter.IsAttacker) allies += adjacentAlly;
                buffs += fighter.Reactions * LocationAdjacentStatusMultiplier;
            }

            if (fighter.IsAlly)
            {
                if (fighter.IsAttacker) allyAway = Math.Min(allyAway, DistanceTo(fighter, tile));
                continue;
            }
            // A farther enemy that matters more takes the place of the nearest, at its distance.
            var away = Math.Min(enemyAway, DistanceTo(fighter, tile));
            // away is already the smaller of both distances, so a farther enemy passes on only its
            // worth. Worth 1 at distance 2, followed by worth 3 at distance 4, leaves distance 2
            // and worth 3, which makes 0.25 * 3 = 0.75 before the weights.
            if (away < enemyAway || away != int.MaxValue && fighter.Worth > enemyWorth) (enemyAway, enemyWorth) = (away, fighter.Worth);
        }

        var (enemyNear, allyNear) = (Nearness(enemyAway) * enemyWorth, Nearness(allyAway));
        return new(score + attackingAlly * allyNear + closestEnemy * enemyNear, attackingAllyWhenAlone * allyNear + closestEnemyWhenAlone * enemyNear, buffs, allies);
    }

    float ScoreReach(int tile, out bool isAlone)
    {
        isAlone = lonely.Contains(tile);
        if (isAlone) return 0;
        var (score, enemyAway, allyAway) = (0f, int.MaxValue, int.MaxValue);
        var fighters = surroundings.Fighters;
        for (var i = 0; i < fighters.Length; i++)
        {
            var fighter = fighters[i];
            if (!Counts(fighter)) continue;
            var factor = fighter.IsAlly ? allyDistance : enemyDistance;
            // This is the smallest distance so far in the order of Fighters: enemies at 4 and then
            // 2 are rated at 4 and 2, but at 2 and then 4 both are rated at 2.
            var away = factor == 0 ? int.MaxValue : Math.Min(fighter.IsAlly ? allyAway : enemyAway, DistanceTo(fighter, tile));
            if (!fighter.IsAlly) enemyAway = away;
            else if (fighter.IsAttacker) allyAway = away;
            if (!reach[i].Contains(tile)) continue;

            score += fighter.IsAlly ? allyInRange : enemyInRange;
            // A positive weight below 1 favours near targets, one above 1 far ones: at distance 2,
            // 0.5 gives 0.25 and 1.5 gives 2.25 - 1 = 1.25. Taking off 1 makes a weight of exactly
            // 1 neutral.
            if (away != int.MaxValue) score += MathF.Pow(factor, away) - (factor < 1 ? 0 : 1);
        }
        return score;
    }

    /// <summary>
    /// Being avoided excludes enemies only; allies count regardless.
    /// </summary>
    bool Counts(Fighter fighter) => fighter.Character != actor && (fighter.IsAlly || !fighter.IsAvoided);

    /// Only measured to characters to whom the actor would walk.
    int DistanceTo(Fighter fighter, int tile)
    {
        if (fighter.Beside.Contains(tile)) return 1;
        if (fighter.IsAlly ? !fighter.IsAttacker || !seeksAttackers : !seeksEnemies) return int.MaxValue;
        var nearest = int.MaxValue;
        foreach (var goal in fighter.Tiles)
        {
            var distance = walks ? surroundings.WaysTo(goal)[tile] : IBattleMapManager.GetAirDistance(area.PositionOf(tile), area.PositionOf(goal)) + 1;
            if (distance != DistanceField.Unreachable) nearest = Math.Min(nearest, distance);
        }
        return nearest;
    }

    float GetTileStatusScore(int tile) => area[tile]?.TileConfig.AppliesStatus?.EffectType switch
    {
        null => 0,
        StatusEffectType.Buff => LocationStatusMultiplier,
        _ => -LocationStatusMultiplier,
    };

    /// <summary>
    /// Halves with each step: 1 gives 0.5 and 3 gives 0.125, while int.MaxValue, for nobody found,
    /// gives 0.
    /// </summary>
    static float Nearness(int distance) => distance == int.MaxValue ? 0 : MathF.ScaleB(1, -distance);
}
