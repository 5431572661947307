using Infrastructure.Cloud;

namespace Backend.Database;

/// What a listener wants to read. Where SharedQuestion isn't null, listeners with the same query share one answer.
sealed record ListenerQuery(Func<DataSnapshot> Read, Func<DatabaseQuery?> SharedQuestion, Action<DataSnapshot> OnValue, Action<CloudException> OnError);

/// Reads with the rights that its session has at that moment, and tells only what is new.
sealed class Listener(string userId, ListenerQuery listenerQuery, Action<Listener> onEnded) : IDisposable
{
    DataSnapshot? last;
    bool isOver;

    public string UserId => userId;

    /// <param name="answers">The answers that other listeners have had in this moment.</param>
    public void Tell(Dictionary<DatabaseQuery, DataSnapshot>? answers = null)
    {
        if (isOver) return;
        try
        {
            var present = Read(answers);
            if (present != last) listenerQuery.OnValue(last = present);
        }
        catch (CloudException denial)
        {
            Dispose();
            listenerQuery.OnError(denial);
        }
    }

    public void Dispose()
    {
        if (!isOver) onEnded(this);
        isOver = true;
    }

    DataSnapshot Read(Dictionary<DatabaseQuery, DataSnapshot>? answers)
    {
        if (answers == null || listenerQuery.SharedQuestion() is not { } question) return listenerQuery.Read();
        return answers.TryGetValue(question, out var known) ? known : answers[question] = listenerQuery.Read();
    }
}
