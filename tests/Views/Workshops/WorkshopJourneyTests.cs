using Engine.Input;
using Game.Artifacts;
using Game.Characters;
using Game.Cloud;
using Game.Empire;
using Game.GetMore;
using Game.Players;
using Game.Workshops;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Signals;
using Tests.Empire;
using Tests.Heroes;
using Xunit;

namespace Tests.Workshops;

public sealed class WorkshopJourneyTests
{
    [Theory]
    [InlineData(EmpireStructureType.Forge)]
    [InlineData(EmpireStructureType.RecruitmentCenter)]
    [InlineData(EmpireStructureType.DragonPit)]
    public void An_order_is_given_on_the_map_and_what_came_is_taken_from_its_bubble(EmpireStructureType house) => KingdomJourneyTests.Play(day: 30, (game, player) =>
    {
        var (workshop, online) = (game.Kingdom.Get<WorkshopHouses>().Of(house), game.Kingdom.Get<IFirebaseManager>());
        game.Do(() => online.AuthenticateAnonymously());
        game.Until(() => online.IsAuthenticated, "the server").Open(() => online.Login(player));
        player.AwardProducingResourceSilently(50_000, 50_000, 500_000);
        game.Open(() =>
        {
            game.Kingdom.Get<IProjectContextSignalBus>().TryFire(new FocusOnStructureInstanceSignal(game.Structure($"{house}").Instance));
            return Task.CompletedTask;
        });
        game.Settled().Tap("Floating0").See("Order").Settled().Tap("Order").See("StartJob").Settled().Tap("StartJob").Until(() => workshop.RunningLevel is not null, "work");
        game.Settled().Press(Key.Escape).Settled();

        game.Pass(TimeSpan.FromSeconds(workshop.SecondsRemaining(workshop.RunningLevel!.Value) + 1));
        var before = Owned();
        game.Tap($"{house}Bubble").Until(() => workshop.JobLevel is null, "take what came").Settled().SavePicture($"Workshop-{house}");
        Assert.True(Owned() > before, "Nothing came.");

        int Owned() => player.AllCharacters.Count + player.AllDragons.Count + player.data.ShardsPerCharacterId.Values.Sum() + game.Kingdom.Get<IPlayerArtifactsManager>().UnequippedArtifactsCount;
    });

    [Fact]
    public void Who_trains_is_asked_before_he_fights() => KingdomJourneyTests.Play(day: 30, (game, player) =>
    {
        var hero = player.AllCharacters.First(hero => hero.HasMoreLevels);
        var training = game.Kingdom.Get<ITrainingGroundsManager>();
        training.SetCharacterForSlot(0, hero.SerialId);
        game.Kingdom.Get<ITrainingGroundsLockHelper>().ShowLockDialog(hero, () => { });
        game.Settled().Tap("Remove").Until(() => !training.IsCharacterTraining(hero), "be free");
    });

    [Theory]
    [InlineData(GetMoreSourceType.Forge, 18, true)]
    [InlineData(GetMoreSourceType.Forge, 23, false)]
    [InlineData(GetMoreSourceType.Barracks, "pip", true)]
    [InlineData(GetMoreSourceType.Barracks, "rime", false)]
    [InlineData(GetMoreSourceType.DragonPit, "rime", true)]
    public void Who_looks_for_something_is_led_to_the_house_that_may_bring_it(GetMoreSourceType source, object wanted, bool isThere) => KingdomJourneyTests.Play(day: 30, (game, _) =>
    {
        var wish = game.Kingdom.Get<GetMoreWishes>().Find(wanted is string name
            ? new(GetMoreType.SpecificCharacter, isInsufficientFunds: false, RealContent.IdOf(name))
            : new(GetMoreType.ArtifactSet, isInsufficientFunds: false, wanted))!;
        Assert.Equal(isThere, game.Kingdom.Get<GetMoreGuide>().FindRows(wish).Any(row => row.Type == source));
    });
}
