/*
 * Closes a battle with its result, after a celebration or after counting the whole party as lost.
 * Status and result are written only after the awaited celebration, so cancelling it leaves both
 * unchanged.
 */
using Game.Characters;

namespace Game.Battles;

public sealed partial class BattleEngine
{
    async ValueTask End(BattleInfoResult result, CancellationToken cancellationToken)
    {
        var info = battle.BattleInfo;
        if (result == BattleInfoResult.Victory) await Celebrate(cancellationToken);
        else TakeWholePartyAsLost();
        info.status = BattleStatus.Completed;
        info.result = result;
        foreach (var character in info.localPlayerStartingArmy) character.FullHeal();
    }

    async ValueTask Celebrate(CancellationToken cancellationToken)
    {
        foreach (var character in State.FriendlyActingCharacters) battle.BattleMapVisuals.AnimateCharacterCelebrate(character);
        if (!State.IsInstantBattle) await Wait(DELAY_AFTER_WIN_MS, cancellationToken);
    }

    void TakeWholePartyAsLost()
    {
        var info = battle.BattleInfo;
        foreach (var character in info.localPlayerStartingArmy) character.Kill();
        // Cleared first, because AddCasualty may already have listed the fallen: with one of four
        // dead, appending alone would give five entries.
        info.localPlayerLosses.Clear();
        info.localPlayerLosses.AddRange(info.localPlayerStartingArmy);
    }
}
