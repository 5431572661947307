/*
 * Checks how texts are looked up, filled in and adapted to a language, and how the player's
 * language is chosen and kept. LocalizationTests replaces the language for the length of a test
 * with a using. LanguageChooserTests changes it through the real chooser, which affects state
 * shared by the whole process, and therefore sets it back to English in Dispose.
 */
using System.Globalization;
using Game.Home;
using Game.Languages;
using Game.Screens.Controllers;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Xunit;

namespace Tests.Infrastructure;

public class LocalizationTests
{
    /// <summary>
    /// Each pair is a number and the word it needs. The last digit alone doesn't decide: in
    /// Ukrainian 21 goes like 1, but 11 goes like 5. Zero takes the singular in French and the
    /// plural in English.
    /// </summary>
    [Theory]
    [InlineData(GameLanguages.English, "day|days", "1=day 2=days 0=days 1.2M=days")]
    [InlineData(GameLanguages.German, "Tag|Tage", "1=Tag 1,000=Tage 1.2M=Tage")]
    [InlineData(GameLanguages.French, "jour|jours", "0=jour 1=jour 2=jours")]
    [InlineData(GameLanguages.Ukrainian, "день|дні|днів", "1=день 3=дні 5=днів 11=днів 12=днів 21=день 22=дні 0=днів")]
    [InlineData(GameLanguages.Turkish, "gün", "1=gün 5=gün")]
    [InlineData(GameLanguages.Japanese, "日", "1=日 5=日")]
    public void A_number_chooses_its_word(GameLanguages language, string text, string expected)
    {
        using var stretch = Texts.Replace(language);
        // The number before "=" is filled into a template that repeats it, so the result must
        // equal the pair: 2 in "{[days]}={[days|day|days]}" gives "2=days". It is passed as text,
        // which allows "1,000" and "1.2M".
        foreach (var pair in expected.Split(' '))
            Assert.Equal(pair, $"{{[days]}}={{[days|{text}]}}".ApplyParams(("days", pair[..pair.IndexOf('=')])));
    }

    [Fact]
    public void What_a_language_lacks_comes_in_English_and_what_English_lacks_is_reported_once()
    {
        using var reports = new Reports();
        using var stretch = Texts.Replace(GameLanguages.German);
        Assert.Equal("Abbrechen", "General.Cancel".Translate());
        // This German catalog lacks the text, so the English one is used, with its singular for 1.
        // That is no mistake and must not be reported.
        using var unwritten = Texts.Replace(new LocalizedTextCatalog(GameLanguages.German, folder: "texts/unwritten"));
        Assert.Equal("1 point", "LiveEventsScreen.Rules.PointsCount".Translate(("pointsCount", 1)));
        Assert.Empty(reports.All);

        // A key unknown in English too comes back as itself, or as null from TryTranslate. Three
        // requests make one report.
        Assert.Equal("General.Nonsense", "General.Nonsense".Translate());
        Assert.Equal("General.Nonsense", "General.Nonsense".Translate());
        Assert.Null("General.Nonsense".TryTranslate());
        Assert.Single(reports.All);
    }

    [Fact]
    public void No_French_line_begins_with_a_mark()
    {
        using var stretch = Texts.Replace(GameLanguages.French);
        // The no-break space keeps the mark on the line of the word before it. With has to add it
        // as well when it appends a colon.
        Assert.Equal("– c’est parti\u00A0!", "General.SeasonStarted.TitleSuffix".Translate());
        Assert.Equal("Tu as\u00A0:", "Consumables.Tooltip.YouHave".Translate().With(':'));
    }

    /// <summary>
    /// "de" and "que" lose their vowel before Ilse, before an accented É and before a name inside a
    /// tag. They keep it before Mira, and "presque" stays whole although it ends in "que".
    /// </summary>
    [Theory]
    [InlineData("L’appel de {[name]}", "Ilse", "L’appel d’Ilse")]
    [InlineData("Dure tant que {[name]} tient debout.", "Épinet", "Dure tant qu’Épinet tient debout.")]
    [InlineData("de {[name]}", "<style=Epic>Aval</style>", "d’<style=Epic>Aval</style>")]
    [InlineData("L’appel de {[name]}", "Mira", "L’appel de Mira")]
    [InlineData("{[name]} attaque", "Ilse", "Ilse attaque")]
    [InlineData("presque {[name]}", "une", "presque une")]
    public void A_French_word_gives_way_to_a_name_with_a_vowel(string text, string name, string expected)
    {
        using var stretch = Texts.Replace(GameLanguages.French);
        Assert.Equal(expected, text.ApplyParams(("name", name)));
    }

    /// <summary>
    /// Region decides between the two Chinese scripts. Plain "zh" and languages that the game lacks
    /// fall back to English.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", GameLanguages.Portuguese)]
    [InlineData("zh-HK", GameLanguages.TraditionalChinese)]
    [InlineData("zh-SG", GameLanguages.SimplifiedChinese)]
    [InlineData("zh", GameLanguages.English)]
    [InlineData("nl-NL", GameLanguages.English)]
    public void The_system_chooses_the_first_language(string culture, GameLanguages expected)
        => Assert.Equal(expected, GameLanguagesExtensions.FromCulture(CultureInfo.GetCultureInfo(culture)));
}

/// <summary>
/// The language, the device settings and the default culture belong to the process, so tests that
/// share this collection don't run at the same time as each other.
/// </summary>
[Collection(nameof(Alone))]
public sealed class LanguageChooserTests : IDisposable
{
    readonly IProjectContextSignalBus signals = new ProjectSignalBus();

    [Fact]
    public void The_chosen_language_is_heard_and_comes_back_at_the_next_start()
    {
        using var device = DeviceSettings.Replace(new());
        GameLanguages? heard = null;
        signals.Subscribe<LanguageChangedSignal>(signal => heard = signal.language);
        new LanguageChooser(signals).ApplyLanguage(GameLanguages.German);
        Assert.Equal(GameLanguages.German, heard);
        // Text and weekday turn German, while the number keeps its comma for thousands and its
        // point for decimals.
        Assert.Equal("Abbrechen Montag 1,234.5", $"{"General.Cancel".Translate()} {new DateTime(2026, 5, 4):dddd} {1234.5:N1}");

        // Acts as the end of the game: the language returns to English, while the choice in the
        // device settings stays. Only then does Restore prove that it reads German from there.
        Dispose();
        var nextStart = new LanguageChooser(signals);
        nextStart.Restore();
        Assert.Equal(("German", "de"), (nextStart.CurrentLanguage, nextStart.CurrentLanguageCode));
    }

    [Fact]
    public void A_touched_language_is_asked_about_and_opens_the_kingdom_anew()
    {
        var played = new PlayedGame();
        played.Host.Stage.Resize(aspect: .56f);
        played.Open(() => played.Kingdom.Get<UIController<ChooseLanguagePopupView, VoidPayload>>().Show(default));
        played.Settled().Tap("Deutsch");
        // Tapping a language only asks; nothing may change before the answer.
        Assert.Equal(GameLanguages.English, Texts.Language);
        played.SavePicture("NewLanguage");
        // Goes by coordinates, so another aspect or layout of the popup can make it miss the
        // button.
        played.Click(495, 742);
        Assert.Equal(GameLanguages.German, Texts.Language);
        Assert.NotNull(played.Shown<KingdomScreen>());
        Assert.Empty(played.Host.Errors);
    }

    public void Dispose()
    {
        // Other settings take the place of the current ones during the reset, so English isn't
        // written over the choice that a test wants to restore.
        using var nothing = DeviceSettings.Replace(new());
        new LanguageChooser(signals).ApplyLanguage(GameLanguages.English);
        CultureInfo.DefaultThreadCurrentCulture = null;
    }
}
