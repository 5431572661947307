using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Automation;

/// What the enemies could do to one character on each tile before it acts again. On auto the player's heroes mind that only when they
/// are clearly stronger, and can afford it: so everybody comes home from an easy battle, and a hard one is as hard as ever.
sealed class Dangers(BattleEngineUtils battle, Surroundings surroundings)
{
    /// The weight of a blow that would take all health, beside that of the health which an own blow takes.
    const float Caution = 3;
    const float ClearLead = 1.2f;

    /// After so many turns of a wave nobody waits any longer for enemies who don't come.
    const int Patience = 6;

    readonly List<(TileSet Tiles, float Blow)> threats = [];
    float health;
    bool? isStronger;

    public bool IsAny => threats.Count > 0;

    /// It is worth as much as a part of the character's health.
    public float this[int tile]
    {
        get
        {
            if (!IsAny) return 0;
            var blows = 0f;
            foreach (var threat in threats) if (threat.Tiles.Contains(tile)) blows += threat.Blow;
            return Caution * blows * blows / health;
        }
    }

    public void LookFor(ICharacter actor, bool isAutomatic)
    {
        threats.Clear();
        if (!isAutomatic || !IsSpared(actor)) return;
        health = actor.CurrHealth;
        foreach (var fighter in surroundings.Fighters)
        {
            var enemy = fighter.Character;
            if (fighter.IsAlly || fighter.IsAvoided) continue;
            var (reach, tiles) = (enemy.CurrentSkillRange + (enemy.CanMove ? enemy.CurrentMoveRange : 0), default(TileSet));
            foreach (var tile in fighter.Tiles) tiles |= battle.BattleMapManager.Area.Within(tile, reach);
            threats.Add((tiles, Math.Max(enemy.Attack - actor.Defense, enemy.Attack * enemy.Pierce / 100f)));
        }
    }

    /// Somebody has to go ahead, and whoever was called came to stand in the way.
    bool IsSpared(ICharacter actor) => !battle.BattleState.IsEnemy(actor) && battle.BattleState.TurnsTakenInWave < Patience && battle.BattleState.GetSpawnParent(actor) is null
        && actor.Role.ToCategory() is CharacterRoleCategory.Melee or CharacterRoleCategory.Ranged or CharacterRoleCategory.Support
        && (isStronger ??= IsPlayerStronger());

    /// Waves that come one after the other are easier than all at once: their squares add up.
    bool IsPlayerStronger()
    {
        var enemies = 0f;
        foreach (var wave in battle.BattleInfo.enemyCharactersPerWave) enemies += MathF.Pow(PowerOf(wave), 2);
        return PowerOf(battle.BattleInfo.localPlayerStartingArmy) > ClearLead * MathF.Sqrt(enemies);
    }

    static float PowerOf(IReadOnlyList<ICharacter> army) => army.Sum(character => (float)character.Power);
}
