using Game.Battles.Flow;
using Infrastructure.Chance;

namespace Game.Characters;

/// What a character carries right now: its health, its statuses, its abilities and what a battle has made of them.
public sealed partial class CharacterContextData(ICharacter character)
{
    readonly ICharacter character = character;

    public int currentHealth;
    public int currentShields;

    /// The battle that the character takes part in, and its number there. Its rolls and its log are found through it.
    public BattleEngineUtils? Battle { get; private set; }
    public int Number { get; private set; } = -1;
    public bool IsEnemy { get; private set; }

    /// Outside a battle it doesn't matter whose dice are used.
    IGameRandom Random => Battle?.Random ?? GameRandom.Active;

    /// Resets the stats, too, as some things count only in battle.
    public void JoinBattle(BattleEngineUtils battle, int number, bool isEnemy)
    {
        (Battle, Number, IsEnemy) = (battle, number, isEnemy);
        character.ResetStatCache();
    }

    /// To be called when something that raised the maximum is gone.
    public void LimitHealth()
    {
        if (currentHealth > character.MaxHealth) character.FullHeal();
    }
}
