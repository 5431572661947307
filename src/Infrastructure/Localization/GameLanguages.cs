/*
 * Lists the game's languages. Each value is a row index into the table in GameLanguagesExtensions,
 * so both must keep the same order.
 */
namespace Infrastructure.Localization;

public enum GameLanguages
{
    English,
    French,
    German,
    Italian,
    Spanish,
    /// <summary>
    /// IsAsianLanguage tests the range from here to Japanese, so these four must stay together.
    /// </summary>
    TraditionalChinese,
    SimplifiedChinese,
    Korean,
    Japanese,
    Ukrainian,
    Russian,
    Turkish,
    Portuguese,
}
