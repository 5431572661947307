/*
 * Sends events and properties through the real AnalyticsManager of an AnalyticsDesk and compares
 * what arrives in the diary, in the client's queue and in the breadcrumbs. The tests cover the
 * form of an event at each of them, missing and failing values, the waiting time before the
 * backend is ready, and what the client keeps over a restart. Desk.Start stands for that restart,
 * and it replaces the manager, client and diary, so they must be read from the desk again.
 */
using Game.Analytics;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Analytics;

public sealed class AnalyticsManagerTests
{
    /// <summary>
    /// Longer than the 100 characters that the diary keeps of a text; the other two get all 150.
    /// </summary>
    static readonly string longText = new('x', 150);

    /// <summary>
    /// Name, parameters, then the expected diary line, queue entry and breadcrumb. Only the diary
    /// changes names: "Multi-Battle" becomes "Multi_Battle", "$duration" loses its sign, and "5 a
    /// day", "ga_x" and "?" get the prefix "e_". It writes true as "true", the others as "True".
    /// The client renames the experiment event and its keys instead. The spaces around the diary
    /// lines are there because a raw string cannot begin or end with its own quote.
    /// </summary>
    public static TheoryData<string, (string, object?)[], string, string, string> Events => new()
    {
        { "", [], """ "event":"unnamed" """, """ {}""", "Reporting event '' " },
        { "Flags", [("Multi-Battle", 3), ("$duration", 7L), ("Won", true)], """ "event":"Flags","with":{"Multi_Battle":3,"duration":7,"Won":"true"} """,
            """Flags {"Multi-Battle":3,"$duration":7,"Won":"True"}""", "Reporting event 'Flags' Multi-Battle=3;$duration=7;Won=True" },
        { "5 a day", [("ga_x", 1.5f), ("?", .25), ("long", longText), ("day", DayOfWeek.Monday)],
            $$""" "event":"e_5_a_day","with":{"e_ga_x":1.5,"e_":0.25,"long":"{{longText[..100]}}","day":"Monday"} """,
            $$"""5 a day {"ga_x":1.5,"?":0.25,"long":"{{longText}}","day":"Monday"}""", $"Reporting event '5 a day' ga_x=1.5;?=0.25;long={longText};day=Monday" },
        { "ExperimentStarted", [("ExperimentName", "Door"), ("VariantName", "Red"), ("Size", 2)],
            """ "event":"ExperimentStarted","with":{"ExperimentName":"Door","VariantName":"Red","Size":2} """,
            """$experiment_started {"Experiment name":"Door","Variant name":"Red","Size":2}""", "Reporting event 'ExperimentStarted' ExperimentName=Door;VariantName=Red;Size=2" },
    };

    [Theory, MemberData(nameof(Events))]
    public void Each_destination_gets_an_event_in_its_own_form(string name, (string, object?)[] parameters, string line, string queued, string breadcrumb)
    {
        using var desk = new AnalyticsDesk();
        desk.Manager.ReportGenericEvent(name, parameters.ToDictionary());
        // Trim takes off the spaces that the raw strings need.
        Assert.Equal([line.Trim()], desk.Lines());
        Assert.Equal([queued], desk.Queue());
        Assert.Equal([breadcrumb], desk.Breadcrumbs);
    }

    [Fact]
    public void A_missing_value_is_reported_and_reaches_nobody()
    {
        using var desk = new AnalyticsDesk();
        using var reports = new Reports();
        var parameters = new Dictionary<string, object?> { ["Source"] = null, ["Amount"] = 1 };
        desk.Manager.ReportGenericEvent("Earned", parameters);
        // A question mark at the end of a key marks an optional value: null or empty, it is left
        // out without a report. "Why" has no such mark and is reported. Nothing remains, so the
        // line has no "with".
        desk.Manager.Report("Rated", ("Stars?", null), ("Text?", ""), ("Why", null));
        // The manager removes the null entry from the caller's own dictionary.
        Assert.Equal(["Amount"], parameters.Keys);
        Assert.Equal(["""
            "event":"Earned","with":{"Amount":1}
            """, """
            "event":"Rated"
            """], desk.Lines());
        Assert.Equal(["AnalyticsManager: Event Earned has a null value for key Source", "AnalyticsManager: Event Rated has a null value for key Why"], reports.Messages);
    }

    [Fact]
    public void A_report_that_fails_stops_nobody()
    {
        using var desk = new AnalyticsDesk();
        using var reports = new Reports();
        // The exception comes from ToString, so it is thrown while the event is being put into
        // words, and must end as one report instead of reaching the caller.
        desk.Manager.Report("Earned", ("Source", new Unspeakable()));
        Assert.Contains("Broken on purpose", Assert.Single(reports.Messages));
        desk.Manager.Report("Rated");
        // Looks at the last line only, so it does not matter whether the failed event has left
        // one.
        Assert.Equal("\"event\":\"Rated\"", desk.Lines()[^1]);
    }

    [Fact]
    public void Until_the_backend_allows_it_all_is_held_in_its_order()
    {
        using var desk = new AnalyticsDesk(isReady: false);
        // One more than the diary holds while it waits. Event201 is dropped there, but the client
        // does not wait and queues all 201.
        for (var i = 1; i <= 201; i++) desk.Manager.Report($"Event{i}");
        desk.Manager.UpdateUserProperty("Level", 1);
        desk.Manager.UpdateUserProperty("Level", 2);
        desk.Manager.SetUserId("me");
        Assert.Empty(desk.Lines());
        desk.Diary.OnFirebaseAnalyticsReady();
        // The value is already 2, so this writes no line; the null after it is a change and does.
        desk.Manager.UpdateUserProperty("Level", 2);
        desk.Manager.UpdateUserProperty("Level", null);
        var lines = desk.Lines();
        // User and properties come before the held events, and of the two levels only the last is
        // written.
        Assert.Equal(["\"user\":\"me\"", "\"property\":\"Level\",\"value\":\"2\"", "\"event\":\"Event1\""], lines.Take(3));
        Assert.Equal(["\"event\":\"Event200\"", "\"property\":\"Level\",\"value\":null"], lines.TakeLast(2));
        Assert.Equal(201, desk.Queue().Count);
    }

    [Fact]
    public void The_client_remembers_who_plays_and_measures_times()
    {
        using var desk = new AnalyticsDesk();
        desk.Manager.UpdateUserProperty("AppBuildNumber", "12");
        desk.Manager.UpdateUserProperty("Language", "English");
        desk.Manager.UpdateUserProperty("CurrGuild", "wolves");
        desk.Manager.UpdateUserProperty("CurrGuild", null);
        desk.Manager.SetSuperProperty("CurrGold", 5L);
        desk.Manager.StartTimedEvent("Loaded");
        desk.Clock.Now += TimeSpan.FromSeconds(1.5);
        // The restart reads the scratch file again, so the properties and the running timer must
        // be saved first. The duration of 1.5 seconds then spans both sessions.
        desk.Manager.Save();
        desk.Start();
        desk.Manager.Report("Loaded");
        Assert.Equal("""Loaded {"App Build Number":"12","CurrGold":5,"$duration":1.5}""", desk.Queue()[^1]);
        // Skips the first eight characters of the record and stops after the first closing brace,
        // which leaves just the inner object with the property.
        Assert.Equal(["""{"Language":"English"}""", """{"PlayerGuild":"wolves"}"""],
            Enumerable.Range(0, 2).Select(index => desk.Scratch.GetString($"People{index}")).Select(record => record[8..(record.IndexOf('}') + 1)]));
    }

    [Fact]
    public void The_client_stops_at_once_but_starts_with_the_game()
    {
        using var desk = new AnalyticsDesk(hasClient: false);
        // Switching on takes effect at the next start, so the first event is lost. Switching off
        // works at once, so only the middle one is queued.
        desk.Client.SetMixpanelEnabledFromRemoteConfig(true);
        desk.Manager.Report("Unheard");
        desk.Start();
        desk.Manager.Report("Heard");
        desk.Client.SetMixpanelEnabledFromRemoteConfig(false);
        desk.Manager.Report("Unheard");
        Assert.Equal(["Heard {}"], desk.Queue());
    }

    sealed class Unspeakable
    {
        public override string ToString() => throw new InvalidOperationException("Broken on purpose");
    }
}
