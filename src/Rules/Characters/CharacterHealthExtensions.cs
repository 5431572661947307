/*
 * Reads and changes a character's health relative to his maximum, which is asked for anew on each
 * call.
 */
namespace Game.Characters;

public static class CharacterHealthExtensions
{
    extension(ICharacter character)
    {
        public bool IsAlive => character.CurrHealth > 0;
        public int BaseHp => character.BaseData.Health;
        public int MissingHealth => Math.Max(0, character.MaxHealth - character.CurrHealth);
        public bool IsFullyHealed => character.MissingHealth == 0;
        public float HealthPercentage => (float)character.CurrHealth / character.MaxHealth;

        public void FullHeal() => character.CurrHealth = character.MaxHealth;
        // The amount is a fraction of the maximum, not of the current health: 0.25 takes 50 of 200
        // to 100. Fractions of a point are dropped.
        public void Heal(float percentAmount) =>
            character.CurrHealth = (int)MathF.Floor(Math.Min(character.CurrHealth + character.MaxHealth * percentAmount, character.MaxHealth));
        public void Kill() => character.CurrHealth = 0;
    }
}
