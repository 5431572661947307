namespace Tests.Shell;

public sealed class WholeGameArenasTests : WholeGameErrandTests
{
    const string Attack = $"tap ArenaScreen.Tab.Attack / await Opponents / rest 1 / tap Fight / {Choose} / tap Battle / tap Auto / await CollectButton";
    const string EventName = "Seven Good Mornings", Event = $"SceneryPanel@{EventName}";

    protected override IEnumerable<Errand> Errands =>
    [
        new("Tournaments", "tap SceneryPanel / tap Rewards / await Ranking"),

        // The event's name can also be read in a notification. The number of unclaimed rewards is shown in the event's row.
        new("LiveEvents", $"tap {Event} / await Rules / rest .5 / key Escape / await 1@{EventName} / tap {Event} / tap Ground#2 / rest .5 / key Escape / await {Event} / gone 1@{EventName}"),
        new("Battle", $"tap Arena / tap ArenaScreen.Tab.Defense / tap Edit / tap AllHeroesCell#5 / tap AllHeroesCell#6 / tap Done / {Attack}"),
        new("Battle", $"await Campaign / wheel 360 900 2000 / rest 1 / tap Raids Arena / tap ArenaScreen.Tab.Defense / tap Edit / tap AllHeroesCell#1 / tap Done / {Attack}"),
    ];
}
