using Tests.Players;

static class GrownSave
{
    [Benchmark("player", "writes the save of a player of day 1, 7, 30, 180 or 365 into a folder")]
    public static void Write(int day, string folder)
    {
        GrownPlayer.Write(day, folder);
        Console.WriteLine($"XDG_DATA_HOME={Path.GetFullPath(folder)} ./play");
    }
}
