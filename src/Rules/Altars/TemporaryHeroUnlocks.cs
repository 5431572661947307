using Game.Characters;

namespace Game.Altars;

/// The player has unlocked them to give them away. Whoever stays after all is locked again.
sealed class TemporaryHeroUnlocks
{
    readonly List<ICharacter> heroes = [];

    public void Unlock(ICharacter hero)
    {
        hero.UnlockTemporarily();
        heroes.Add(hero);
    }

    public void RelockAllExcept(IEnumerable<ICharacter> chosen)
    {
        foreach (var hero in heroes.Except(chosen).ToList())
        {
            heroes.Remove(hero);
            hero.LockSacrifice();
        }
    }
}
