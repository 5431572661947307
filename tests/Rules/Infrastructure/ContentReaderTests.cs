using Infrastructure.Content;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Infrastructure;

public sealed class ContentReaderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void RowsAreFilledByNameAndMayNameEachOther()
    {
        Write("plants/first.json", """
            {
              "moss": { "height": 2, "season": "Winter", "neighbours": ["fern", "moss"], "look": "ours to ignore" },
              // The next one grows on its own.
              "fern": { "habits": ["Sleep", { "do": "Climb", "speed": 1.5 }], "seeds": { "summer": 3 }, "place": { "x": 4, "y": -1 } },
            }
            """);
        Write("plants/second.json", """{ "oak": { "neighbours": ["moss", { "height": 7 }] } }""");

        var reader = new ContentReader(folder) { SkippedMembers = new HashSet<string> { "look" } };
        reader.AddRows(typeof(Plant), "plants", "name");
        reader.Link();
        Plant[] plants = [.. reader.Rows<Plant>().Values];

        Assert.Empty(reader.Mistakes);
        Assert.Equal(["moss", "fern", "oak"], plants.Select(plant => plant.Name));
        Assert.Equal((2, Season.Winter), (plants[0].Height, plants[0].Season));
        Assert.Equal([plants[1], plants[0]], plants[0].Neighbours);
        Assert.IsType<HabitSleep>(plants[1].Habits[0]);
        Assert.Equal(1.5f, Assert.IsType<HabitClimb>(plants[1].Habits[1]).speed);
        Assert.Equal(3, plants[1].Seeds[Season.Summer]);
        Assert.Equal(new Place(4, -1), plants[1].Place);
        Assert.Equal(7, plants[2].Neighbours[1].Height);
    }

    [Fact]
    public void MarkedClassesBringTheirTablesAndChecksAlong()
    {
        Write("garden.json", """{ "beds": ["north", { "name": "odd", "place": { "x": -1, "y": 0 } }] }""");
        Write("beds.json", """{ "north": { "place": { "x": 1, "y": 2 } }, "south": { "place": { "x": -3, "y": 2 } } }""");
        Type[] tableTypes = [typeof(Garden), typeof(Bed)];
        var checks = new ContentValidatorRunner([typeof(GardenCheck), .. tableTypes], skipped: []);

        var tables = TableSet.Read(new(folder) { OnValue = checks.Note }, tableTypes);
        using var services = new Container("Content");
        TableSet.Bind(services, tableTypes, () => tables);
        List<string> mistakes = [];
        checks.Run(services, mistakes);

        Assert.Equal(new("north", new(1, 2)), services.Get<Garden>().Beds[0]);
        Assert.Equal(["beds.json: south.place: outside", "garden.json: beds[1].place: outside", "south: unused"], mistakes);
    }

    [Theory]
    [InlineData("""{ "hieght": 2 }""", "moss: unknown member \"hieght\"; \"height\"?")]
    [InlineData("""{ "height": "tall" }""", "moss.height: expected a whole number")]
    [InlineData("""{ "season": "Wintre" }""", "moss.season: unknown Season \"Wintre\"; \"Winter\"?")]
    [InlineData("""{ "neighbours": [{}, { "neighbours": ["mos"] }] }""", "moss.neighbours[1].neighbours[0]: unknown name \"mos\"; \"moss\"?")]
    [InlineData("""{ "habits": [{ "do": "Fly" }] }""", "moss.habits[0]: unknown kind \"Fly\"; one of Sleep, Climb")]
    [InlineData("""{ "habits": [{ "speed": 1 }] }""", "moss.habits[0]: \"do\" is missing")]
    [InlineData("""{ "habits": [{ "do": "Climb", "sped": 1 }] }""", "moss.habits[0]: unknown member \"sped\"; \"speed\"?")]
    [InlineData("""{ "seeds": { "summer": true } }""", "moss.seeds.summer: expected a whole number")]
    [InlineData("""{ "place": { "x": 1 } }""", "moss.place: \"y\" is missing")]
    [InlineData("""{ "seeds": { "winter": 1 }, "rings": 120 }""", "moss.rings: 120 doesn't lie between 0 and 100")]
    [InlineData("""{ "picture": "mos" }""", "moss.picture: unknown file \"mos\"; \"moss\"?")]
    [InlineData("""[]""", "moss: expected an object")]
    public void AMistakeIsToldWithItsPlace(string row, string mistake)
    {
        Write("plants.json", $$"""{ "moss": {{row}}, "fern": { "height": 0.5 } }""");
        Write("pictures/moss.svg", "");
        Write("pictures/mob.svg", "");

        var reader = new ContentReader(folder) { OnValue = (_, _) => { } };
        reader.AddRows(typeof(Plant), "plants");
        reader.Link();

        Assert.Equal([$"plants.json: {mistake}", "plants.json: fern.height: expected a whole number"], reader.Mistakes);
    }

    [Fact]
    public void FilesThatCannotBeReadAreMistakesToo()
    {
        Write("plants/first.json", "{\n  \"moss\": x\n}");
        Write("plants/second.json", """{ "fern": {} }""");
        Write("plants/third.json", """{ "fern": {} }""");

        var reader = new ContentReader(folder);
        reader.AddRows(typeof(Plant), "plants");
        reader.AddSingle(typeof(Plant), "missing.json");
        reader.Link();

        Assert.Collection(reader.Mistakes,
            mistake => Assert.Equal("plants/first.json, line 2: 'x' is an invalid start of a value.", mistake),
            mistake => Assert.Equal("plants/third.json: fern: there is another one of this name", mistake),
            mistake => Assert.StartsWith("missing.json: ", mistake));
    }

    void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    enum Season { Summer, Winter }

    sealed class Plant
    {
        public string? Name { get; init; }
        public int Height { get; init; }
        public Season? Season { get; init; }
        public IReadOnlyList<Plant> Neighbours { get; init; } = [];
        public IReadOnlyList<Habit> Habits { get; init; } = [];
        public IReadOnlyDictionary<Season, int> Seeds { get; init; } = new Dictionary<Season, int>();
        public Place? Place { get; init; }
        [AllowedRange(0, 100)] public int Rings { get; init; }
        [FileReference("pictures")] public string? Picture { get; init; }
    }

    sealed record Place(int X, int Y);

    [Table("garden.json")]
    sealed class Garden
    {
        public IReadOnlyList<Bed> Beds { get; init; } = [];
    }

    [Rows("beds", NameMember = "name")]
    sealed record Bed(string Name, Place Place);

    sealed class GardenCheck(Garden garden, Rows<Bed> beds, ContentValueCollection<Place> places) : IContentValidator
    {
        public IEnumerable<string> Mistakes() =>
        [
            .. places.Where(place => place.Value.X < 0).Select(place => $"{place.Place}: outside"),
            .. beds.Values.Except(garden.Beds).Select(bed => $"{bed.Name}: unused"),
        ];
    }

    abstract class Habit;

    sealed class HabitSleep : Habit;

    sealed class HabitClimb : Habit
    {
        public float speed { get; init; }
    }
}
