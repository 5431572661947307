/*
 * Lets callers open the tavern for one given summon instance.
 */
namespace Game.Summons;

public interface ITavernUIController
{
    void ShowTavern(SummonInstanceData summonInstance);
}
