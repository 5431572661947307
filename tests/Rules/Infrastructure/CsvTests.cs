/*
 * Exports two lines through CsvUtil into a temporary folder and reads them back, once with a bare
 * name, which gains .csv, and once with the ending already there, which isn't doubled.
 */
using Infrastructure.Spare;
using Xunit;

namespace Tests.Infrastructure;

public sealed class CsvTests
{
    [Theory]
    [InlineData("goods", "goods.csv")]
    [InlineData("goods.csv", "goods.csv")]
    public void A_table_is_written_line_by_line(string name, string file)
    {
        var folder = Directory.CreateTempSubdirectory("csv").FullName;
        try
        {
            CsvUtil.ExportCsv(["good,amount", "gold,5"], Path.Combine(folder, name), revealInFinder: false);
            Assert.Equal(["good,amount", "gold,5"], File.ReadAllLines(Path.Combine(folder, file)));
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
