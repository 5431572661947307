using Infrastructure.Cloud;

namespace Backend.Database;

/// Reads with the rights that its session has at that moment, and tells only what is new.
sealed class Listener(Func<DataSnapshot> read, Action<DataSnapshot> onValue, Action<CloudException> onError, Action<Listener> onEnded) : IDisposable
{
    DataSnapshot? last;
    bool isOver;

    public void Tell()
    {
        if (isOver) return;
        try
        {
            var present = read();
            if (present != last) onValue(last = present);
        }
        catch (CloudException denial)
        {
            Dispose();
            onError(denial);
        }
    }

    public void Dispose()
    {
        if (!isOver) onEnded(this);
        isOver = true;
    }
}
