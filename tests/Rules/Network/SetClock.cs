using Infrastructure.Clocks;
using Infrastructure.Storage;
using Network;

namespace Tests.Network;

/// A machine's clock that the user can change.
sealed class SetClock(ITimeProvider truth) : ITimeProvider
{
    DateTime switchedOn = truth.Now;
    int restarts;

    public TimeSpan Ahead { get; set; }
    public DateTime Now => truth.Now + Ahead;
    public DateTime Today => Now.Date;

    public void RestartMachine() => (switchedOn, restarts) = (truth.Now, restarts + 1);

    /// The server clock of a game that starts on this machine.
    public ServerClock Start(IDisk disk) => new(disk, "", this, $"{restarts}", () => truth.Now - switchedOn);
}
