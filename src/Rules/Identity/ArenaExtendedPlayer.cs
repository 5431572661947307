using Game.Players;

namespace Game.Identity;

/// A record that is kept up to date. With a player behind it, its power is that of the party.
public sealed class ArenaExtendedPlayer : ArenaPlayer
{
    const int RANK_START_VALUE = 500;

    public ArenaExtendedPlayer(string? userId) => this.userId = userId;

    public ArenaExtendedPlayer(IPlayer player, string? signedInUserId) : this(signedInUserId ?? player.UserId ?? NO_USER_ID)
    {
        rank = RANK_START_VALUE;
        UpdateWithPlayer(player);
    }

    /// Stands in for a player of whom nothing is known.
    public static ArenaExtendedPlayer UnknownPlayer() => new(NO_USER_ID) { name = EMPTY_NAME, rank = 1 };

    public override void UpdateWithPlayer(IPlayer player)
    {
        UpdatePartyFromSpecificPlayer(player);
        base.UpdateWithPlayer(player);
    }

    public void UpdateParty() => UpdatePartyFromSpecificPlayer(player);

    /// Counts the army anew: it grows all the time, and the server hears of it only now and then.
    public void CountArmy()
    {
        if (player is not { } own) return;
        (charactersAmount, dragonsAmount) = (own.AllCharacters.Count, own.AllDragons.Count);
        totalArmyPower = PowerCalculationHelper.CalcArmyStrength(own.AllCharacters, own.AllDragons);
    }

    public void UpdatePartyFromSpecificPlayer(IPlayer? specificPlayer)
    {
        specificPlayer ??= player;
        power = PowerCalculationHelper.CalcPartyStrength(specificPlayer?.Party, specificPlayer?.Dragon);
    }
}
