/*
 * Lets callers show the tavern for a given summon instance.
 */
using Game.Summons;

namespace Game.Tavern;

public interface ITavernUIController
{
    void ShowTavern(SummonInstanceData summonInstance);
}
