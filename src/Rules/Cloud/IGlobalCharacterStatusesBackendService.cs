using Game.Arena;
using Game.Players;
using Infrastructure.Waiting;

namespace Game.Cloud;

/// Sends the stat bonuses from the player's pillars of power to the server, so that his heroes are as strong when others fight against them.
public interface IGlobalCharacterStatusesBackendService
{
    void UpdateCharacterGlobalStatuses(IPlayer player, Action? onSuccess = null, Action<ErrorData>? onFailure = null);
}

sealed class GlobalCharacterStatusesBackendService(IBackendServices backend) : IGlobalCharacterStatusesBackendService
{
    public void UpdateCharacterGlobalStatuses(IPlayer player, Action? onSuccess, Action<ErrorData>? onFailure)
    {
        List<PotentialStatus> statuses = [];
        player.AddStatusesForSerialization(statuses, GlobalStatusType.PillarsOfPower);
        backend.ExecuteRemoteFunctionWithData(
            "users-characterGlobalStatuses-update", backend.Parameters(("globalStatuses", BackendJsonSerializer.Write(statuses))),
            _ => onSuccess?.Invoke(), onFailure).Forget();
    }
}
