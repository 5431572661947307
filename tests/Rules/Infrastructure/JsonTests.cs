/*
 * Checks the JSON helpers by round trips: a text through JsonZipper, lists and copies through
 * JsonHelper and JsonCopy, with Row as the sample record.
 */
using Infrastructure.Json;
using Xunit;

namespace Tests.Infrastructure;

public class JsonTests
{
    [Fact]
    public void A_zipped_text_comes_back_under_its_name()
    {
        var zipped = JsonZipper.ZipJsonString("{\"name\":\"Ærø 龍\"}", "battle.json");
        Assert.Equal("{\"name\":\"Ærø 龍\"}", JsonZipper.UnzipJsonString(zipped, "battle.json"));
        Assert.Equal("Entry 'other' not found in the zip archive.", Assert.Throws<ArgumentException>(() => JsonZipper.UnzipJsonString(zipped, "other")).Message);
    }

    /// <summary>
    /// The list is found under different property names; where there is none the result is null,
    /// hence the question mark before the index.
    /// </summary>
    [Theory]
    [InlineData("{\"events\":[{\"id\":1}],\"items\":[{\"id\":2}]}", 2)]
    [InlineData("{\"rewards\":[{\"id\":3}],\"time\":5}", 3)]
    [InlineData("{}", null)]
    public void A_list_may_stand_under_several_names(string json, int? expected) => Assert.Equal(expected, JsonHelper.FromJson<Row>(json)?[0].id);

    [Fact]
    public void Plain_records_are_copied_with_all_their_fields()
    {
        Row row = new() { id = 4, parts = [new() { id = 5 }] };
        var copy = row.JsonCopy();
        // Changing the nested row after copying shows that the copy has its own parts and doesn't
        // share them.
        row.parts[0].id = 6;
        Assert.Equal((4, 5), (copy.id, copy.parts![0].id));
        Assert.Equal("[{\"id\":5,\"parts\":null}]", JsonHelper.ToJsonArray<Row>(copy.parts));
    }

    /// <summary>
    /// Holds its data in public fields, so the tests fail if only properties are read or written.
    /// </summary>
    sealed class Row
    {
        public int id;
        public Row[]? parts;
    }
}
