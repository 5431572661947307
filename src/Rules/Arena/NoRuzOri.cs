/*
 * Implements three arena interfaces without an arena behind them; SetDefenseParty stores nothing
 * and reports false.
 */
using Game.Characters;

namespace Game.Arena;

public sealed class NoRuzOri : IRuzOriManager, IRuzOriStatsService, IRuzOriUIController
{
    public Task<bool> SetDefenseParty(IReadOnlyList<ICharacter> party, ICharacter? dragon) => Task.FromResult(false);
}
