/*
 * Tests the functions of PartyQuery, which turn saved assignments into heroes with places, and the
 * diagnostics for structure parties. Places reads the short notation into assignments, and the
 * property Party writes the list back in it, in the list's order.
 */
using Game.Characters;
using Game.PartySelection;
using Tests.Players;
using Xunit;

namespace Tests.PartySelection;

/// Heroes are letters. "B0 A1" is a party with B in its first place.
public sealed class PartyQueryTests : IDisposable
{
    readonly Household home = new();
    readonly List<ICharacter> roster, party = [];

    public PartyQueryTests() => roster = [.. "ABCDE".Select(_ => home.Recruit(Household.ANSA))];

    string Party => string.Join(' ', party.Select(hero => $"{(char)('A' + roster.IndexOf(hero))}{hero.Position}"));

    public void Dispose() => home.Dispose();

    /// <summary>
    /// Of two heroes in one place the first stays, and place 5 is out of range. Without adjustment
    /// nobody is dropped, and A and C show their places from the roster, 0 and 2, instead of the
    /// saved ones.
    /// </summary>
    [Theory]
    [InlineData("A0 B0", true, "A0"), InlineData("A5 B3", true, "B3"), InlineData("X0 C4 A2", true, "C4 A2"), InlineData("A5 C0", false, "A0 C2")]
    public void A_saved_party_leaves_out_who_is_gone_or_has_no_proper_place(string saved, bool adjustPositions, string expected)
    {
        PartyQuery.SelectPartyBySerialIds(roster, Places(saved), party, adjustPositions: adjustPositions);
        Assert.Equal(expected, Party);
    }

    /// <summary>
    /// X held place 0, so it stays empty and B, C and D follow A from place 2; E finds no room.
    /// </summary>
    [Theory]
    [InlineData("C3 A0 B1", 3, "A0 B1 C3"), InlineData("X0 A1", 5, "A1 B2 C3 D4"), InlineData("", 2, "A0 B1")]
    public void Vacancies_are_filled_in_order_but_the_place_of_one_who_is_gone_stays_empty(string saved, int size, string expected)
    {
        PartyQuery.SelectPartyByAssignments(roster, Places(saved), party);
        PartyQuery.AddMissingCharactersToAssignment(roster, Places(saved), party, rules: null, size);
        Assert.Equal(expected, Party);
    }

    /// <summary>
    /// First come, first served: A keeps 2, B moves to 0, and C, whose 0 is now taken, to 1. Saved
    /// places beyond the five slots are ignored, so B7 gives way to B2.
    /// </summary>
    [Theory]
    [InlineData("A2 B2 C0", "", "B0 C1 A2"), InlineData("A0 B7", "", "A0 B7"), InlineData("A0 B1 C2", "B0 C4", "B0 A1 C4"), InlineData("A0 B1", "B7 B2 A9", "A0 B2")]
    public void Saved_places_come_first_and_nobody_shares_one(string standing, string saved, string expected)
    {
        party.AddRange(Places(standing).Select(assignment => roster.FindBySerialId(assignment.serialId)!));
        foreach (var (hero, assignment) in party.Zip(Places(standing))) hero.Position = assignment.position;
        PartyQuery.ApplyAssignmentPositions(party, Places(saved), availableSlots: 5);
        Assert.Equal(expected, Party);
    }

    [Fact]
    public void Workers_who_are_saved_just_after_a_battle_began_are_told_of_once()
    {
        var watch = new StructurePartyPersistDiagnostics();
        Assert.False(watch.ShouldReport("strct.a", 5));
        watch.MarkBattleStartAccepted("twrs_arn", 20);
        // Only a structure's party counts, up to and including 10 after the start at 20. Refused
        // questions don't use up the single report.
        Assert.Equal([false, false, true, false], new[] { ("cmpgn|1", 21), ("strct.a", 30.1f), ("strct.a", 30), ("strct.a", 21) }.Select(ask => watch.ShouldReport(ask.Item1, ask.Item2)));
    }

    /// <summary>
    /// A letter outside the roster, such as X, gets the serial id 999, which stands for a hero who
    /// is gone. Places have one digit.
    /// </summary>
    List<CharacterAssignment> Places(string text) =>
    [
        .. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => new CharacterAssignment(roster.ElementAtOrDefault(word[0] - 'A')?.SerialId ?? 999, word[1] - '0')),
    ];
}
