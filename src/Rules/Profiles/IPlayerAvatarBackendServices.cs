using Game.Cloud;
using Game.Identity;
using Infrastructure.Waiting;

namespace Game.Profiles;

public interface IPlayerAvatarBackendServices
{
    /// Sends the player's avatar to the server without waiting for the result. If that fails, it is sent again with the next login. `prestigeLevel` is his
    /// level if he has started again from level 1 after the last one, otherwise 0.
    void UpdateAvatar(AvatarDto avatarDto, int prestigeLevel);
}

sealed class PlayerAvatarBackendServices(IBackendServices backend) : IPlayerAvatarBackendServices
{
    public void UpdateAvatar(AvatarDto avatarDto, int prestigeLevel)
    {
        var parameters = backend.Parameters(("avatar", avatarDto.AsDict()));
        if (prestigeLevel > 0) parameters["prestigeLevel"] = prestigeLevel;
        backend.ExecuteRemoteFunctionWithData<AvatarDto>("users-updateAvatar", parameters, ignoreReturnedData: true).Forget();
    }
}
