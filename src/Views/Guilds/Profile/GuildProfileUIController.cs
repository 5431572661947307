using Game.Inbox;
using Game.Screens.Controllers;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Guilds.Profile;

/// The guild to show, and whether it has invited the player. Renewed is called when the guild's data were reloaded because joining has failed. Its argument
/// is true if the guild no longer exists.
public sealed record GuildProfileViewModel(GuildItemData GuildItemData, bool IsInvite, Action<bool>? Renewed = null);

public interface IGuildProfileUIController
{
    void Show(GuildProfileViewModel viewModel);
}

public sealed class GuildProfileUIController(UIControllerInjectedDependencies deps, IGuildBackendServices guilds)
    : AbstractUIController<GuildProfile, VoidPayload>(deps, GuildProfileScene.Name), IGuildProfileUIController, IGuildProfileViewer
{
    public void Show(GuildProfileViewModel viewModel) => Show(new(), state: viewModel).Forget();

    public async Task<bool> TryShowGuildProfile(string? guildId, bool isInvite, CancellationToken cancellationToken)
    {
        var answer = await guilds.GetGuildBaseData(guildId, cancellationToken);
        if (!answer.IsOk) VududuzLogger.LogError($"Failed to load guild data for invite: {answer.Error}");
        else Show(new GuildProfileViewModel(answer.Value, isInvite));
        return answer.IsOk;
    }
}
