namespace Game.PartySelection;

public record struct DragonAssignment(int serialId)
{
    /// The player wants none there. A party that has never been asked is proposed one.
    public static readonly DragonAssignment None = new(-1);
}
