/*
 * Reads the system clock at each call, so Now can jump.
 */
namespace Infrastructure.Clocks;

public sealed class LocalTimeProvider : ITimeProvider
{
    public DateTime Now => DateTime.Now;
    public DateTime Today => DateTime.Today;
}
