/*
 * Checks that the game's own content loads without a mistake, and that spoiled content is reported
 * with its place. One theory changes an existing table through ContentTests.AssertTold; the other
 * writes a single bad file to a temporary folder and gives that to the DrawingValidator.
 */
using Game.Art;
using Game.StaticData;
using Infrastructure.Content;
using Tests.StaticData;
using Xunit;

namespace Tests.Art;

/// Checks the tables and validators of the screens, which the tests of the rules don't include.
public class ArtContentTests
{
    [Fact]
    public void Nothing_is_wrong_with_the_content()
    {
        GameContentLoader.Read(ContentFileReader.Root, out var mistakes);
        Assert.Empty(mistakes);
    }

    /// <summary>
    /// In a regex replacement, $0 stands for the whole match, so "$0no-" keeps the key and puts
    /// "no-" before the name: an outfit "x" becomes "no-x", which doesn't exist.
    /// </summary>
    [Theory]
    [InlineData("characters/people.json", "\"outfit\": \"", "$0no-", "there is no outfit \"no-")]
    [InlineData("characters/heroes/hive.json", "\"targetCharacterEffectRef\": \"", "$0no-", "unknown effect \"no-")]
    [InlineData("battles/sceneries.json", "\"meadow\"", "\"moon\"", "there is no terrain \"moon\"")]
    [InlineData("campaign/campaign.json", "\"TheChart\"", "\"TheCart\"", "episode 4: there is no music \"TheCart\"")]
    [InlineData("battles/terrains.json", "#", "#z", "top: can't read")]
    public void A_mistake_is_told_with_its_place(string file, string pattern, string spoiled, string expected) =>
        ContentTests.AssertTold(file, pattern, spoiled, expected);

    /// <summary>
    /// The last row has its broken entry on the second line, to show that the message counts lines.
    /// </summary>
    [Theory]
    [InlineData("drawings/heroes/weapon/club.svg", """<path class="p" fill="#9c6238" data-depth="1" data-tone="woood" d="M0 0L1 1Z"/>""", "A hero has no tone woood.")]
    [InlineData("drawings/icons/club.svg", """<path class="p" fill="#9c6238" d="M0 0L1 1Z"/>""", "data-depth is missing")]
    [InlineData("drawings/icons/club.svg", """<path fill="#9c6238" d="M0 0L1"/>""", "a path or a transform is incomplete")]
    [InlineData("drawings/props/club.svg", "<path", "'<'")]
    [InlineData("landscapes/club.json", """[{ "kind": "prop", "name": "cloob", "x": 0, "y": 0, "zoom": 1 }]""", "there is no prop \"cloob\"")]
    [InlineData("landscapes/club.json", "[\n{ \"kind\": \"hill\" }]", ", line 2: ")]
    public void A_drawing_that_cannot_be_read_is_told(string file, string written, string expected)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // The "x" is only cut off again by GetDirectoryName. Both main folders therefore exist,
        // even if the row writes to just one of them.
        foreach (var path in (string[])["drawings/x", "landscapes/x", file]) Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
        // Rows for drawings give only the inside of the svg element; landscapes are written as
        // they stand.
        File.WriteAllText(Path.Combine(folder, file), file.EndsWith(".svg") ? $"""<svg xmlns="http://www.w3.org/2000/svg">{written}</svg>""" : written);

        // One fault must give exactly one message, without others that follow from it.
        var mistake = Assert.Single(new DrawingValidator(new(folder), ContentFileReader.Rows<RaceAppearance>()).Mistakes());
        Assert.StartsWith(file, mistake);
        Assert.Contains(expected, mistake);
        Directory.Delete(folder, recursive: true);
    }
}
