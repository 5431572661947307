/*
 * Lets a lord of each play style live through four days and collects his faults after each one, so
 * that a failure shows them together with their days.
 */
using Xunit;

namespace Tests.Years;

public sealed class YearTests
{
    const int Days = 4;

    [Theory]
    [InlineData("casual"), InlineData("regular"), InlineData("devoted")]
    public void The_first_days_pass_without_a_wall_or_a_fault(string style)
    {
        using var lord = new Lord(PlayStyle.All.Single(each => each.Name == style));
        List<string> faults = [];
        for (var day = 0; day < Days; day++)
        {
            lord.Live();
            faults.AddRange(lord.Faults.Select(error => $"day {lord.Day}: {error}"));
        }
        Assert.Empty(faults);
    }
}
