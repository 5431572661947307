using Game.Identity;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.Shop;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Wording.GameConsts.ArenaValues;

namespace Game.Profiles;

/// The first new name is free.
public sealed class PlayerRenameService(ArenaManager identity, ILocalPlayerProvider players,
    ISaveGameService saves, IPlayerSideQuestManager missions, IProjectContextSignalBus signals)
{
    public int Price => players.LocalPlayer?.data.nameChanges < FREE_NAME_CHANGES ? 0 : DIAMONDS_FOR_NAME_CHANGE;

    /// The new name counts at once. False when the server refuses it: then the old name is back, and so are the diamonds.
    public async Task<bool> TryRename(string name)
    {
        if (players.LocalPlayer is not { } player || string.IsNullOrWhiteSpace(name)) return false;
        var price = Price;
        Task<bool?> answer;
        using (saves.BeginTransaction())
        {
            if (!player.TrySpend(PurchaseCurrency.Diamonds, price, "NameChange")) return false;
            answer = identity.ChangePlayerName(name, shouldIncrementNameChanges: true);
        }
        // a listener that fails must not stop what follows: the diamonds may have to come back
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
