namespace Tests.Years;

/// Something that a player does on each visit, as soon as it is open. Every one is found by its type; lower ones come first.
abstract class Habit
{
    public virtual int Order => 50;

    public abstract void Visit(Lord lord);
}
