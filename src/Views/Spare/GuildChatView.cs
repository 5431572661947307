using Engine;
using Game.Chat;
using Infrastructure.Wiring;

namespace Game.Spare;

/// The guild's chat for use within another screen.
public sealed class GuildChatView : Component
{
    [Inject] readonly GuildChatViewModel viewModel = null!;

    public required ChatView chatView { get; init; }

    protected override void OnStart() => chatView.InitWithViewModel(viewModel);
}
