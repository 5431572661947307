using Infrastructure.Logging;

namespace Game.PartySelection;

/// A hero's position in a party. Saved as raw memory, so no members can be added.
public record struct CharacterAssignment(int serialId, int position)
{
    public int serialId { get; set; } = serialId;
    public int position { get; set; } = CheckPosition(position);

    static int CheckPosition(int position)
    {
        if (position == -1) VududuzLogger.LogReportedErrorOnce("Unexpected -1 position is set!", nameof(CharacterAssignment));
        return position;
    }
}
