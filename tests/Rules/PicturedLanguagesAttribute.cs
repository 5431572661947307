using System.Reflection;
using Xunit.Sdk;
using static Infrastructure.Localization.GameLanguages;

namespace Tests;

/// Runs a theory in English, in the language with the longest words, and in three other scripts.
sealed class PicturedLanguagesAttribute : DataAttribute
{
    public override IEnumerable<object[]> GetData(MethodInfo testMethod) => [[English], [German], [Russian], [Japanese], [SimplifiedChinese]];
}
