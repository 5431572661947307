namespace Tests.Years;

/// Something that a simulated player does on each visit, as soon as it is unlocked. Implementations are found automatically and run in their order.
abstract class Habit
{
    public virtual int Order => 50;

    public abstract void Visit(Lord lord);
}
