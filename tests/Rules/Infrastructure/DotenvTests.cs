/*
 * Parses one text per row and expects a single setting: blank lines and remarks give none, the
 * later of two equal keys wins, and an escaped line break is resolved between double quotes but
 * not single ones.
 */
using Infrastructure.Spare;
using Xunit;

namespace Tests.Infrastructure;

public class DotenvTests
{
    [Theory]
    [InlineData("KEY=value\n\n# a remark", "KEY", "value")]
    [InlineData("KEY = \"a\\\\nb \"", "KEY", "a\nb ")]
    [InlineData("KEY='a\\\\nb'", "KEY", "a\\\\nb")]
    [InlineData("KEY=\"\"", "KEY", "")]
    [InlineData("KEY=", "KEY", "")]
    [InlineData("KEY=old\nKEY=new\r\n", "KEY", "new")]
    [InlineData("KEY=\"kept\"\r\n", "KEY", "\"kept\"")]
    public void A_line_is_a_setting(string contents, string key, string value) => Assert.Equal([new(key, value)], Dotenv.ParseEnvironmentFile(contents));
}
