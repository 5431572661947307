/*
 * Puts an own message into the list first and sends it afterwards, so it has no key until the
 * server accepts it. New messages and retries both go through Send, which turns the answer into a
 * key or an error text and then refreshes the list. Deleting keeps the message until the server
 * has agreed.
 */
using Game.Cloud;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Chat;

/// The part that sends messages. A message stays in the list while it is being sent, and after sending has failed.
partial class ChatViewModel
{
    public virtual bool OnStartingToSendMessage() => true;

    public Task SendMessage(string text)
    {
        var message = new ChatMessage(text, firebase.UserId, clock) { isSending = true };
        Add(message);
        return Send(message);
    }

    public Task RetrySendMessage(ChatMessage message)
    {
        (message.didHaveErrorSending, message.isSending) = (false, true);
        // Only the message's flags have changed, so the displayed list needn't be rebuilt.
        OnDataChanged?.Invoke();
        return Send(message);
    }

    public async Task DeleteMessage(ChatMessage message, CancellationToken cancellationToken)
    {
        if (channel is not { } targetChannel) return;
        (message.isSending, message.shouldShowDelete) = (true, false);
        OnDataChanged?.Invoke();
        var answer = await backend.DeleteChatMessage(targetChannel, message, cancellationToken);
        if (cancellationToken.IsCancellationRequested) return;
        message.isSending = false;
        if (answer.IsOk) targetChannel.messages.Remove(message);
        Refresh();
    }

    protected virtual void OnSent() { }

    async Task Send(ChatMessage message)
    {
        // Kept because the player may switch channels during the wait; the answer still belongs to
        // this one.
        var targetChannel = channel;
        var (key, error) = targetChannel == null ? (null, new("There is no channel")) : await Ask(targetChannel, message);
        message.isSending = false;
        if (error == null)
        {
            // With the key, the message counts as confirmed: it can anchor history, and Receive
            // recognises the server's copy as known.
            message.key = key;
            // the server's copy has arrived before the response
            if (targetChannel!.messages.Exists(other => other != message && other.key == key)) targetChannel.messages.Remove(message);
            OnSent();
        }
        else (message.didHaveErrorSending, message.errorText) = (true, GetErrorText(error).Translate());
        Refresh();
    }

    /// <summary>
    /// Turns exceptions, cancellation included, into an error, so that Send can always end the
    /// sending state. The token is cancelled when the view model is disposed, not when the screen
    /// closes. Success is told by a null error, not by the key.
    /// </summary>
    async Task<(string? Key, ErrorData? Error)> Ask(ChatChannel targetChannel, ChatMessage message)
    {
        try
        {
            var answer = await backend.SendChatMessage(message.text!, targetChannel, sendLifetimeCts.Token);
            return answer.IsOk ? (answer.Value.key, null) : (null, answer.Error);
        }
        catch (Exception e)
        {
            VududuzLogger.LogWarning($"Chat message send threw, failing it so it can be retried: {e.Message}");
            return (null, new(e.Message));
        }
    }

    /// <summary>
    /// Gives a localization key, which Send translates. Codes not listed here, such as
    /// RecruitingCooldown, get the generic text.
    /// </summary>
    static string GetErrorText(ErrorData error) => error.code switch
    {
        ChatErrorCodes.OffensiveMessage => "Guilds.ChatOffensiveMessageError",
        ChatErrorCodes.Banned => "Guilds.YouAreBannedFromChat",
        ChatErrorCodes.ModeratedMessage => "Guilds.ChatModeratedMessageError",
        _ => "Guilds.ChatGenericError",
    };
}
