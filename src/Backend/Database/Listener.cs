using Infrastructure.Cloud;
using Infrastructure.Logging;

namespace Backend.Database;

/// What a database listener reads, and the callbacks that tell it of changes. Listeners whose SharedQuestion is the same share one answer; null means that
/// the answer is for this listener only.
sealed record ListenerCallbacks(Func<DataSnapshot> Read, Func<DatabaseQuery?> SharedQuestion, Action<DataSnapshot> OnValue, Action<CloudException> OnError);

/// Listens to a database query: reads the data again after a change, with its session's present rights, and calls back only if the value has changed.
sealed class Listener(string userId, ListenerCallbacks listenerCallbacks, Action<Listener> onEnded) : IDisposable
{
    DataSnapshot? last;
    bool isOver;

    public string UserId => userId;

    /// <param name="snapshots">Answers that other listeners have already received for the same change.</param>
    public void Notify(Dictionary<DatabaseQuery, DataSnapshot>? snapshots = null)
    {
        if (isOver) return;
        try
        {
            var present = Read(snapshots);
            if (present != last) listenerCallbacks.OnValue(last = present);
        }
        catch (CloudException error)
        {
            Dispose();
            listenerCallbacks.OnError(error);
        }
        // the change is stored, whatever becomes of this listener
        catch (Exception error) { VududuzLogger.LogReportedException(error, nameof(Listener)); }
    }

    public void Dispose()
    {
        if (!isOver) onEnded(this);
        isOver = true;
    }

    DataSnapshot Read(Dictionary<DatabaseQuery, DataSnapshot>? snapshots)
    {
        if (snapshots == null || listenerCallbacks.SharedQuestion() is not { } question) return listenerCallbacks.Read();
        return snapshots.TryGetValue(question, out var known) ? known : snapshots[question] = listenerCallbacks.Read();
    }
}
