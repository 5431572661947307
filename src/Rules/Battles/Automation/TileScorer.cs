/*
 * Turns an actor's automation weights into a score per tile, computed on demand and cached in two
 * layers. SetActor comes first: it reads the weights, clears both layers and prepares walking
 * distances. SetAbility then works out from which tiles each fighter can be reached, and the
 * indexer adds that part to the surroundings found by LookAround. A change of ability clears only
 * the totals, while the surroundings last until the next SetActor, which must therefore follow any
 * change in the battlefield snapshot.
 */
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Automation.ActionPredictionScoreConsts;
using static Game.Battles.Automation.AutomationSchemaFactorType;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Automation;

/// Rates each tile for one character. The part that doesn't depend on the ability is computed only once.
sealed class TileScorer(BattleEngineUtils battle, BattlefieldSnapshot battlefieldSnapshot, AbilityReachCache abilityReachCache)
{
    /// <summary>
    /// ScoreWhenAlone counts only where the ability reaches nobody. Buffs and Allies are separate
    /// since flags may cancel them on such tiles, and Score applies everywhere.
    /// </summary>
    readonly record struct Place(float Score, float ScoreWhenAlone, float Buffs, float Allies);

    readonly Place[] places = new Place[TileSet.Capacity];
    readonly float[] scores = new float[TileSet.Capacity];
    /// <summary>
    /// These sets tell which entries of places and scores are valid, so the arrays themselves are
    /// never cleared and may hold values of an earlier actor or ability.
    /// </summary>
    TileSet known, knownScores, isolated;

    /// For each character, the tiles from which the ability reaches it.
    TileSet[] reach = [];

    ICharacter actor = null!;
    EnemyWaveNavigationGrid area = null!;
    CharacterAbility? ability;
    bool walks, seeksEnemies, seeksAttackers, ignoresBuffsWhenAlone, ignoresAlliesWhenAlone;
    float closestEnemy, closestEnemyWhenAlone, attackingAlly, attackingAllyWhenAlone, adjacentEnemy, adjacentAlly;
    float enemyInRange, allyInRange, enemyDistance, allyDistance;

    public void SetActor(ICharacter actor)
    {
        (this.actor, ability, known, knownScores) = (actor, null, default, default);
        area = battle.BattleMapManager.Area;
        abilityReachCache.SetActor(actor);
        var canMove = actor.CanMove;
        // Walkers are measured by distance fields, other movers through the air. DistanceTo reads
        // the fields only while this is true, so PrepareDistances at the end is needed for just
        // those actors.
        walks = canMove && actor.MovementType.IsStoppedByTiles();
        ignoresBuffsWhenAlone = actor.IsAIFlagSet(AutomationSchemaFlags.IgnoreBuffsIfNoEnemiesInRange);
        ignoresAlliesWhenAlone = actor.IsAIFlagSet(AutomationSchemaFlags.IgnoreAllyAdjacencyIfNoEnemiesInRange);
        closestEnemy = actor.GetAIFactorByType(DistanceToClosestEnemy);
        closestEnemyWhenAlone = actor.GetAIFactorByType(DistanceToClosestEnemyWhenNoTargetsInRange);
        // For an attacker the distance to attacking allies matters only through the next weight,
        // on tiles without a target in reach.
        attackingAlly = actor.Role.IsAttacker() ? 0 : actor.GetAIFactorByType(DistanceToAttackingAlly);
        attackingAllyWhenAlone = actor.GetAIFactorByType(DistanceToAttackingAllyWhenNoTargetsInRange);
        adjacentEnemy = actor.GetAIFactorByType(AdjacentEnemy) * LocationAdjacentEnemyScore;
        adjacentAlly = actor.GetAIFactorByType(AdjacentAttackingAlly) * LocationAdjacentAllyScore;
        enemyInRange = actor.GetAIFactorByType(EnemyInAbilityRange) * LocationInAbilityRangeEnemyScore;
        allyInRange = actor.GetAIFactorByType(AllyInAbilityRange) * LocationInAbilityRangeAllyScore;
        enemyDistance = actor.GetAIFactorByType(DistanceToEnemyTargetsInRange);
        allyDistance = actor.GetAIFactorByType(DistanceToAllyTargetsInRange);
        seeksEnemies = canMove && (closestEnemy != 0 || closestEnemyWhenAlone != 0);
        // False makes DistanceTo ignore allies that aren't adjacent, which also takes the
        // allyDistance term away from them in ScoreReach.
        seeksAttackers = canMove && (attackingAlly != 0 || attackingAllyWhenAlone != 0);
        if (walks) battlefieldSnapshot.PrepareDistances(actor);
    }

    /// For the auto-battle: sets the ability that the rating of tiles depends on, since the character should be able to use it from there. Null if no target
    /// is in range and he only moves.
    public void SetAbility(CharacterAbility? ability)
    {
        var wasAlone = this.ability == null;
        this.ability = ability;
        // If the cache reports no change, reach, isolated and the totals still hold. That shortcut
        // is barred after a null ability: the totals then lack any reach, and after SetActor the
        // other two may belong to the previous actor.
        if (ability != null && !abilityReachCache.SetAbility(ability, battlefieldSnapshot.IsAnybodyProtected) && !wasAlone) return;
        knownScores = default;
        if (ability == null) return;
        var fighters = battlefieldSnapshot.Fighters;
        isolated = ~default(TileSet);
        // The array only grows. Entries past the current number of fighters may be outdated, but
        // the loops stop at fighters.Length.
        if (reach.Length < fighters.Length) reach = new TileSet[fighters.Length];
        for (var i = 0; i < fighters.Length; i++)
        {
            reach[i] = default;
            foreach (var tile in fighters[i].Tiles) reach[i] |= abilityReachCache[tile].InSight;
            // An avoided enemy in reach doesn't count as a target here, so a tile that reaches
            // only such enemies stays isolated.
            if (Counts(fighters[i])) isolated &= ~reach[i];
        }
    }

    /// The score of a tile for the decisions of the auto-battle. `isInstant` means that the character stays on his tile, which gets a small bonus.
    public float this[int tile, bool isInstant]
    {
        get
        {
            // The bonus must not enter the cached total, which also serves moves to this tile. The
            // surroundings are still taken from places.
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
        // On an isolated tile the flag removes the whole of Buffs, including deductions for
        // harmful tiles and bad neighbours.
        if (!isAlone || !ignoresBuffsWhenAlone) score += place.Buffs;
        if (!isAlone || !ignoresAlliesWhenAlone) score += place.Allies;
        return score;
    }

    Place LookAround(int tile)
    {
        var (score, buffs, allies) = (0f, GetTileStatusScore(tile), 0f);
        var (distanceToEnemy, distanceToAlly, enemyWorth) = (int.MaxValue, int.MaxValue, 0f);
        foreach (var combatantSnapshot in battlefieldSnapshot.Fighters)
        {
            if (!Counts(combatantSnapshot)) continue;
            if (combatantSnapshot.Beside.Contains(tile))
            {
                if (!combatantSnapshot.IsAlly) score += adjacentEnemy;
                else if (combatantSnapshot.IsAttacker) allies += adjacentAlly;
                buffs += combatantSnapshot.Reactions * LocationAdjacentStatusMultiplier;
            }

            if (combatantSnapshot.IsAlly)
            {
                if (combatantSnapshot.IsAttacker) distanceToAlly = Math.Min(distanceToAlly, DistanceTo(combatantSnapshot, tile));
                continue;
            }
            // A more distant but more valuable enemy replaces the nearest one, with its own distance.
            var distance = Math.Min(distanceToEnemy, DistanceTo(combatantSnapshot, tile));
            // distance is the running minimum, so an enemy of higher value raises the value
            // without lengthening the distance. Value 2 at distance 1, then value 5 at distance 3,
            // leaves distance 1 and value 5: 0.5 * 5 = 2.5. In the reverse order the nearer one
            // replaces both, giving 0.5 * 2 = 1.
            if (distance < distanceToEnemy || distance != int.MaxValue && combatantSnapshot.TargetValue > enemyWorth)
                (distanceToEnemy, enemyWorth) = (distance, combatantSnapshot.TargetValue);
        }

        var (enemyNear, allyNear) = (Nearness(distanceToEnemy) * enemyWorth, Nearness(distanceToAlly));
        return new(score + attackingAlly * allyNear + closestEnemy * enemyNear,
            attackingAllyWhenAlone * allyNear + closestEnemyWhenAlone * enemyNear, buffs, allies);
    }

    float ScoreReach(int tile, out bool isAlone)
    {
        isAlone = isolated.Contains(tile);
        if (isAlone) return 0;
        var (score, distanceToEnemy, distanceToAlly) = (0f, int.MaxValue, int.MaxValue);
        var fighters = battlefieldSnapshot.Fighters;
        for (var i = 0; i < fighters.Length; i++)
        {
            var combatantSnapshot = fighters[i];
            if (!Counts(combatantSnapshot)) continue;
            var factor = combatantSnapshot.IsAlly ? allyDistance : enemyDistance;
            // A weight of 0 skips the measuring and, through int.MaxValue, the distance term
            // below.
            var distance = factor == 0 ? int.MaxValue
                : Math.Min(combatantSnapshot.IsAlly ? distanceToAlly : distanceToEnemy, DistanceTo(combatantSnapshot, tile));
            if (!combatantSnapshot.IsAlly) distanceToEnemy = distance;
            else if (combatantSnapshot.IsAttacker) distanceToAlly = distance;
            // The running distances are updated before this check, so a fighter out of reach can
            // still shorten the distance used for later ones.
            if (!reach[i].Contains(tile)) continue;

            score += combatantSnapshot.IsAlly ? allyInRange : enemyInRange;
            // With a weight of 0.8, distances 1 and 2 add 0.8 and 0.64; with 1.2 they add 0.2 and
            // 0.44, so such an actor prefers to keep away. A weight of 1 adds nothing.
            if (distance != int.MaxValue) score += MathF.Pow(factor, distance) - (factor < 1 ? 0 : 1);
        }
        return score;
    }

    bool Counts(CombatantSnapshot combatantSnapshot) => combatantSnapshot.Character != actor && (combatantSnapshot.IsAlly || !combatantSnapshot.IsAvoided);

    /// The distance from a tile to another character. int.MaxValue if he can't be reached, or if he isn't adjacent and the actor has no reason to approach
    /// him.
    int DistanceTo(CombatantSnapshot combatantSnapshot, int tile)
    {
        // Adjacency is tested before interest, so neighbours have a distance even for an actor
        // that approaches nobody.
        if (combatantSnapshot.Beside.Contains(tile)) return 1;
        if (combatantSnapshot.IsAlly ? !combatantSnapshot.IsAttacker || !seeksAttackers : !seeksEnemies) return int.MaxValue;
        var nearest = int.MaxValue;
        // A character may cover several tiles, and the closest reachable one decides.
        foreach (var goal in combatantSnapshot.Tiles)
        {
            var distance = walks ? battlefieldSnapshot.DistancesTo(goal)[tile]
                : IBattleMapManager.GetAirDistance(area.PositionOf(tile), area.PositionOf(goal)) + 1;
            if (distance != DistanceField.Unreachable) nearest = Math.Min(nearest, distance);
        }
        return nearest;
    }

    /// <summary>
    /// A missing tile or one without a status is neutral; any effect type but Buff counts against
    /// the tile.
    /// </summary>
    float GetTileStatusScore(int tile) => area[tile]?.TileConfig.AppliesStatus?.EffectType switch
    {
        null => 0,
        StatusEffectType.Buff => LocationStatusMultiplier,
        _ => -LocationStatusMultiplier,
    };

    /// <summary>
    /// This is 2 to the power of -distance, so 2 gives 0.25 and far characters hardly matter.
    /// </summary>
    static float Nearness(int distance) => distance == int.MaxValue ? 0 : MathF.ScaleB(1, -distance);
}
