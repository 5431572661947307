/*
 * Binds a row of the chat list to a message and redraws it through Refresh, which subclasses
 * supply. LoadWithChatMessage may run while the row is off; OnEnable then starts the listening for
 * names.
 */
using Engine;
using Infrastructure.Wiring;

namespace Game.Chat.Messages;

/// A message in the chat. Updated when the name of a player in it becomes known.
public abstract class BaseChatMessage : Component
{
    [Inject] protected readonly ChatMessagePlayersHolder chatMessagePlayersHolder = null!;

    public ChatMessage Message { get; private set; } = null!;

    public virtual void LoadWithChatMessage(ChatMessage message)
    {
        // Loading the same message again keeps its players and just redraws.
        if (message != Message)
        {
            chatMessagePlayersHolder.ClearPlayers();
            Message = message;
            chatMessagePlayersHolder.SetMainPlayer(message.userId);
            // ClearPlayers has ended the listening, and OnEnable won't run again for a row that is
            // already on.
            if (IsOn) chatMessagePlayersHolder.RegisterForPlayerUpdates();
        }
        Refresh();
    }

    public abstract void Refresh();

    protected override void OnEnable()
    {
        ListenWhileOn(() => chatMessagePlayersHolder.OnPlayerInfoUpdated += Refresh, () => chatMessagePlayersHolder.OnPlayerInfoUpdated -= Refresh);
        ListenWhileOn(chatMessagePlayersHolder.RegisterForPlayerUpdates, chatMessagePlayersHolder.UnregisterForPlayerUpdates);
    }
}
