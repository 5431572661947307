using Game.Identity;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.Shop;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Wording.GameConsts.ArenaValues;

namespace Game.Profiles;

/// Renames the player. The first change is free, all others cost diamonds.
public sealed class PlayerRenameService(ArenaManager arena, ILocalPlayerProvider players,
    ISaveGameService saves, IPlayerSideQuestManager missions, IProjectContextSignalBus signals)
{
    public int Price => players.LocalPlayer?.data.nameChanges < FREE_NAME_CHANGES ? 0 : DIAMONDS_FOR_NAME_CHANGE;

    /// Renames the player. The new name is shown immediately. False if the server refuses it; the old name is then restored and the diamonds are refunded.
    public async Task<bool> TryRename(string name)
    {
        if (players.LocalPlayer is not { } player || string.IsNullOrWhiteSpace(name)) return false;
        var price = Price;
        Task<bool?> answer;
        using (saves.BeginTransaction())
        {
            if (!player.TrySpend(PurchaseCurrency.Diamonds, price, "NameChange")) return false;
            answer = arena.ChangePlayerName(name, shouldIncrementNameChanges: true);
        }
        // must not throw, since the diamonds may have to be refunded
        SafeInvoker.Run(() => signals.TryFire(new PlayerChangedNameSignal()));
        if (await answer is not false)
        {
            missions.NotifyQueryMissions();
            return true;
        }
        using (saves.BeginTransaction()) player.AddDiamonds(price);
        signals.TryFire(new PlayerChangedNameSignal());
        return false;
    }
}
