using Game.Battles.Flow;
using Infrastructure.Chance;

namespace Game.Characters;

/// The current state of a character: health, statuses, abilities, and data of the running battle.
public sealed partial class CharacterContextData(ICharacter character)
{
    readonly ICharacter character = character;

    public int currentHealth;
    public int currentShields;

    /// The battle in which the character takes part. Null outside of battle.
    public BattleEngineUtils? Battle { get; private set; }
    public int Number { get; private set; } = -1;
    public bool IsEnemy { get; private set; }

    /// The battle's random generator. Outside of a battle any generator will do, since nothing must be reproducible.
    IGameRandom Random => Battle?.Random ?? GameRandom.Active;

    /// Connects the character with a battle, in which `number` identifies him. Also resets the cached stats, since some modifiers count only in battle.
    public void JoinBattle(BattleEngineUtils battle, int number, bool isEnemy)
    {
        (Battle, Number, IsEnemy) = (battle, number, isEnemy);
        character.ResetStatCache();
    }

    /// Reduces the health to its maximum. Call it when something that raised the maximum has ended.
    public void LimitHealth()
    {
        if (currentHealth > character.MaxHealth) character.FullHeal();
    }
}
