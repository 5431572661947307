/*
 * Lets the connection to the online world fall silent at the moment of a request, and checks that
 * the player gets a message and no spinner goes on turning. The constructor signs in while the
 * line still answers. Each case then goes as far as it needs to with a working server, calls
 * Silence, and makes the request. The shared end of the test waits for the expected word.
 */
using Backend.Local;
using Engine;
using Engine.Input;
using Game.Guilds.List;
using Game.Guilds.Members;
using Game.Kit;
using Game.QuickGo;
using Game.Screens.Controllers;
using Tests.Cloud;
using Tests.Players;
using Xunit;

namespace Tests.Guilds;

/// Tests with an online world that doesn't answer any more. Everything that waits for it must end with a message.
public sealed class SilentWorldTests
{
    readonly StartedGame started;
    /// <summary>
    /// Assigned while the game binds its services, which has happened by the time the constructor
    /// has signed in.
    /// </summary>
    Line line = null!;

    public SilentWorldTests()
    {
        // The in-memory cloud is bound with this line in between, so the test can silence it at
        // any time.
        started = new(disk: GrownPlayer.Disk(30), bindings: services => services.BindCloudInMemory(line = new(services.Get<FrameLoop>())));
        Game.GoOnline();
    }

    PlayedGame Game => started.Game;

    [Theory]
    [InlineData("look", "Try again")]
    [InlineData("join", "OK")]
    [InlineData("found", "OK")]
    [InlineData("leave", "OK")]
    [InlineData("talk", "The message couldn’t be sent*")]
    [InlineData("rename", "OK")]
    [InlineData("summon", "OK")]
    public void Nobody_waits_for_ever(string requestedName, string word)
    {
        switch (requestedName)
        {
            // Silence comes before the page opens, so here it is the loading of the list that
            // fails.
            case "look": Silence().Tap("LiveEvents.Guild.Tab.Guild"); break;
            case "join":
                Game.Tap("LiveEvents.Guild.Tab.Guild").Await<GuildListItem>();
                Game.Tap(Game.Host.Scene.Root.GetAll<GuildListItem>(includeInactive: false).First(row => row.typeText.Text == "Open").nameText.Text).Await<GuildMemberListItem>();
                Silence().Tap("Join");
                break;
            case "found":
                Game.Tap("LiveEvents.Guild.Tab.Guild").Tap("Create a guild").Settled().Tap("Name").Type("Larks of Dawn").Press(Key.Enter);
                Silence().Tap("Create a guild*");
                break;
            case "leave":
                Join().Tap("InfoTab").See("Leave");
                // The question appears even though the line is silent already; only the second
                // "Leave" needs an answer.
                Silence().Tap("Leave").See("Stay").Settled().Tap("Leave");
                break;
            case "talk":
                Join();
                // The promise has to be given before the first message can be typed.
                Silence().Tap("UnreadGuildMessagesBadge").Settled().Tap("TextFieldBackground").Tap("I promise").Settled().Type("Hello!").Press(Key.Enter);
                break;
            case "summon":
                Game.Tap("Tavern").Tap("Summon2").Settled();
                // Seeing the spinner first gives weight to the check at the end that none is left.
                Silence().Tap("SummonOne").Until(() => Game.Host.Scene.Root.GetAll<LoadingSpinner>(includeInactive: false).Any(dots => dots.IsOn), "the dots").SavePicture("Silence-Summon");
                break;
            case "rename": Silence().Tap("Portrait").Tap("EditName").Settled().Type("Wren").Press(Key.Enter); break;
        }
        // The message appears only after the game has given up waiting, hence the long limit of
        // 130 seconds.
        Game.See(word, seconds: 130).Settled();
        Assert.DoesNotContain(Game.Host.Scene.Root.GetAll<LoadingSpinner>(includeInactive: false), dots => dots.IsOn);
    }

    PlayedGame Silence()
    {
        line.IsSilent = true;
        return Game;
    }

    /// <summary>
    /// Opens the activities tab after joining, from where both the info tab and the chat can be
    /// reached.
    /// </summary>
    PlayedGame Join()
    {
        Game.JoinAny();
        Game.Open(() => Game.Page.ShowGuildSpecificTab((int)GuildScreenTab.Activities, UIControllerShowMode.Show, handleMainTabBar: true));
        return Game;
    }
}
