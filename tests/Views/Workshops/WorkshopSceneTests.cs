/*
 * Describes the pictures of the workshops: the three houses with a running job, the forge with a
 * finished one, and the dialogs that start a job. At and Start build the samples, and both go
 * through Stocked, so that the player can pay. The times of a job are written straight into the
 * player's data, which makes the remaining time the same in each picture.
 */
using Game.Empire;
using Game.Players;
using Game.Saves;
using Game.Workshops;
using Game.Workshops.Jobs;
using Infrastructure.Clocks;
using Tests.Heroes;
using Tests.Screens;

namespace Tests.Workshops;

public sealed class WorkshopSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        At(WorkshopScene.Forge, EmpireStructureType.Forge),
        At(WorkshopScene.RecruitCenter, EmpireStructureType.RecruitmentCenter),
        At(WorkshopScene.DragonPit, EmpireStructureType.DragonPit),
        At(WorkshopScene.Forge, EmpireStructureType.Forge, minutesLeft: 0) with { Name = "Forge-Ready" },
        Start("Start-Forge", EmpireStructureType.Forge),
        Start("Start-Recruit", EmpireStructureType.RecruitmentCenter),
        Start("Start-Egg", EmpireStructureType.DragonPit),
    ];

    /// One job is running or completed, the others are blocked by it.
    static Sample At(string scene, EmpireStructureType building, int minutesLeft = 8) => new(scene)
    {
        Opening = game =>
        {
            var workshop = Stocked(game).Kingdom.Get<WorkshopRegistry>().Of(building);
            // A game may come with a job already in this house, and a second one isn't started
            // then.
            if (workshop.JobLevel is null) game.Do(() => workshop.Start(2));
            var (times, now) = (TimesOf(building, game.Player.data), GameClock.Current.Now.toRoundedTimestamp());
            // The job lasts ten minutes in all. With 8 left it began 2 minutes ago, and with 0
            // left it began 10 minutes ago and ends now. The key 2 is the level started above.
            times[2] = new(now - (10 - minutesLeft) * 60_000, now + minutesLeft * 60_000);
            game.Open(() =>
            {
                game.Kingdom.Get<WorkshopScreenOpener>().Open(building, new(1));
                return Task.CompletedTask;
            });
        },
    };

    /// <summary>
    /// Any building other than the first two gets the times of the dragon pit.
    /// </summary>
    static Dictionary<int, TimeRange> TimesOf(EmpireStructureType building, PlayerData data) => building switch
    {
        EmpireStructureType.Forge => data.ForgeManagerData.ForgeTimePerLevel,
        EmpireStructureType.RecruitmentCenter => data.RecruitCenterManagerData.RecruitTimesPerLevel,
        _ => data.DragonPitManagerData.HatchTimesPerLevel,
    };

    static Sample Start(string name, EmpireStructureType building) => new(WorkshopStartScene.Name)
    {
        Name = name,
        Opening = game => Stocked(game).Show(new WorkshopStartDialogRequest(game.Kingdom.Get<WorkshopRegistry>().Of(building), 5)),
    };

    static PlayedGame Stocked(PlayedGame game)
    {
        // Read for its effect alone, before the player's stores are looked at.
        _ = game.Kingdom;
        // Filled below 100,000 only, so a game that is used for several samples doesn't pile up
        // more each time.
        if (game.Player.gold < 100_000) game.Player.AwardProducingResourceSilently(50_000, 50_000, 500_000);
        return game;
    }
}
