/*
 * Checks the reading of the game's content in both directions: the real files must give no
 * mistakes, and a file spoiled on purpose must give the expected one. For the latter, AssertTold
 * copies the content to a temporary folder, changes one place by a regular expression and reads
 * the copy, so the real files stay as they are.
 */
using System.Text.RegularExpressions;
using Game.StaticData;
using Infrastructure.Content;
using Xunit;

namespace Tests.StaticData;

public class ContentTests
{
    [Fact]
    public void NothingIsWrongWithTheContent()
    {
        GameContentLoader.Read(ContentFileReader.Root, out var mistakes);
        // The mistakes are joined into the message so that a failure shows them all at once.
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    }

    /// Makes a mistake at the first place where the pattern matches.
    [Theory]
    [InlineData("characters/enemies.json", "\"movementRange\"", "\"movmentRange\"", "unknown member \"movmentRange\"; \"movementRange\"?")]
    [InlineData("characters/enemies.json", "\"automationSchemaData\": \"", "$0no-", "automationSchemaData: unknown name \"no-")]
    [InlineData("characters/heroes/hive.json", "(?s)  \"\\w+\": {\\n    \"id\": \\d+(.*?\\n  })", "$0,\n  \"twin\": {\n    \"id\": 999$1", "twin: their skills and traits differ only in numbers")]
    [InlineData("characters/heroes/hive.json", "\"status\": \"", "$0no-", "status: unknown name \"no-")]
    [InlineData("missions/missions.json", "MysteryIsland", "Dragons", "nobody is a boss of the kind Dragons")]
    [InlineData("workshops/workshops.json", "{ \"value\": 0, \"weight\": 100 }", "{ \"value\": 0, \"weight\": 0 }", "the forge's level 1 has hammers without a weight")]
    [InlineData("maps/haunted-path.txt", @"\.", "?", "?")]
    [InlineData("campaign/campaign.json", @"""front"": \[""levy[^]]*]", "\"front\": []", "nobody is called \"front\"")]
    [InlineData("campaign/difficulties.json", @",\s*{ ""newRank"": 6, ""levelDelta"": 45 }", "", "Hard needs a row for each rank")]
    [InlineData("summons/summons.json", "\"common\": 55", "\"common\": 54", "summon 1 has odds that don't add up to 100")]
    [InlineData("online/featured-summons.json", "\"odds\": { \"rare\"", "\"odds\": { \"common\"", "summon 2 has nobody for some of the odds in event 1")]
    [InlineData("fusions/fusions.json", "\"itemId\": 402 }, \"requirements\"", "\"itemId\": 403 }, \"requirements\"", "fusion 1 has a recipe 0 that doesn't give")]
    [InlineData("campaign/tuning.json", @"(?<=""5-1"": .*""levels"": \[)\d+", "99", "5-2 on Normal: after enemies of level 120 come some of level ")]
    [InlineData("dungeons/tuning.json", @"\]\]", "0]]", "step 20 has some of level")]
    [InlineData("passes/passes.json", "DragonPass", "ForgePass", "there is no DragonPass")]
    public void AMistakeIsToldWithItsPlace(string file, string pattern, string spoiled, string expected) => AssertTold(file, pattern, spoiled, expected);

    /// <summary>
    /// The replacement follows the rules of regular expressions: "$0no-" keeps the match and adds
    /// to it, and $1 repeats a group. If the pattern matches nothing, the copy stays unspoiled and
    /// the assertion fails for want of the mistake.
    /// </summary>
    internal static void AssertTold(string file, string pattern, string spoiled, string expected)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // Drawings are linked rather than copied, as the reader needs to find them but no case
        // changes them. The loop below leaves out .svg and .ogg files.
        Directory.CreateSymbolicLink(Path.Combine(folder, "drawings"), Path.Combine(ContentFileReader.Root, "drawings"));
        foreach (var table in Directory.EnumerateFiles(ContentFileReader.Root, "*", SearchOption.AllDirectories).Where(path => Path.GetExtension(path) is not (".svg" or ".ogg")))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(ContentFileReader.Root, table));
            // File.Copy doesn't create folders, so the one for the copy has to exist first.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(table, copy);
        }
        var path = Path.Combine(folder, file);
        File.WriteAllText(path, new Regex(pattern).Replace(File.ReadAllText(path), spoiled, count: 1));

        GameContentLoader.Read(folder, out var mistakes);
        // Deleting comes before the assertion, so a failed one leaves no folder behind. The link
        // is removed without touching the drawings that it points to.
        Directory.Delete(folder, recursive: true);
        // One mistake must have both the file's name, such as "hive" for hive.json, and the
        // expected words. Others may stand beside it, because one change can upset several checks.
        Assert.Contains(mistakes, mistake => mistake.Contains(Path.GetFileNameWithoutExtension(file)) && mistake.Contains(expected));
    }
}
