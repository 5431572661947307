using Game.Players;

namespace Game.Identity;

/// A player's online data, which can be updated from his current state in the game. For the local player, the power is that of his party.
public sealed class ArenaExtendedPlayer : ArenaPlayer
{
    const int RANK_START_VALUE = 500;

    public ArenaExtendedPlayer(string? userId) => this.userId = userId;

    public ArenaExtendedPlayer(IPlayer player, string? signedInUserId) : this(signedInUserId ?? player.UserId ?? NO_USER_ID)
    {
        rank = RANK_START_VALUE;
        UpdateWithPlayer(player);
    }

    public static ArenaExtendedPlayer UnknownPlayer() => new(NO_USER_ID) { name = EMPTY_NAME, rank = 1 };

    public override void UpdateWithPlayer(IPlayer player)
    {
        UpdatePartyFromSpecificPlayer(player);
        base.UpdateWithPlayer(player);
    }

    public void UpdateParty() => UpdatePartyFromSpecificPlayer(player);

    /// Updates the number of the player's characters and their total power. Both change constantly, but the server is only informed occasionally.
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
