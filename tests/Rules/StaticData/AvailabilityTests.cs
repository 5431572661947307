/*
 * Checks the order of availabilities: Available is better than EditorAvailable, which is better
 * than NotAvailable. Equal ones pass too, and the last two rows make sure that the comparison
 * fails when turned round.
 */
using Game.StaticData;
using Xunit;
using static Game.StaticData.DataAvailability;

namespace Tests.StaticData;

public class AvailabilityTests
{
    [Theory]
    [InlineData(Available, EditorAvailable, true)]
    [InlineData(EditorAvailable, NotAvailable, true)]
    [InlineData(NotAvailable, NotAvailable, true)]
    [InlineData(NotAvailable, EditorAvailable, false)]
    [InlineData(EditorAvailable, Available, false)]
    public void What_authors_can_try_stands_in_between(DataAvailability one, DataAvailability other, bool isEqualOrBetter) => Assert.Equal(isEqualOrBetter, one.IsEqualOrBetter(other));
}
