/*
 * Tests DesktopNotifications over a real D-Bus daemon started for this test, which must be
 * installed. The order matters: the daemon prints its address, the game finds no service, and then
 * a second connection adds its handler and takes the notification name. After that the game can
 * show a notification, which Service records, and a signal from Service travels back as a click.
 */
using System.Diagnostics;
using Engine.Platform;
using Tmds.DBus.Protocol;
using Xunit;

namespace Tests.Notifications;

public sealed class DesktopNotificationsTests
{
    /// Uses its own bus, with a small service in place of that of the desktop.
    [Fact]
    public async Task The_desktop_hears_what_is_told_and_the_game_hears_the_click()
    {
        // With --nofork the daemon stays the process started here, so the Kill at the end really
        // stops it. The address comes as a line on standard output, which is why that is
        // redirected.
        using var bus = Process.Start(new ProcessStartInfo("dbus-daemon", "--session --nofork --print-address") { RedirectStandardOutput = true })!;
        try
        {
            var address = (await bus.StandardOutput.ReadLineAsync())!;
            using var game = new DesktopNotifications("Thornvale", bus: address) { Timeout = TimeSpan.FromMinutes(1) };
            Assert.False(await game.IsAvailable());

            using var connection = new DBusConnection(address);
            await connection.ConnectAsync();
            var service = new Service(connection);
            // The handler is in place before the name is taken, so whoever finds the name also
            // gets an answer.
            connection.AddMethodHandler(service);
            await Own(connection, "org.freedesktop.Notifications");

            Assert.True(await game.IsAvailable());
            Assert.True(await game.TryShow(77, "Hammers down!", "Bricks & <mortar>"));
            // The 0 says that no earlier notification is replaced. The body arrives with its
            // special characters escaped, since notification bodies may contain markup.
            Assert.Equal("Thornvale 0: Hammers down! Bricks &amp; &lt;mortar&gt;", service.Told);

            var clicked = new TaskCompletionSource<int>();
            game.Clicked += clicked.SetResult;
            service.Click();
            // The signal carries the service's number 5, but the game must report its own 77, so
            // it has to remember which number belongs to which id.
            Assert.Equal(77, await clicked.Task.WaitAsync(TimeSpan.FromMinutes(1)));
        }
        finally { bus.Kill(); }
    }

    static Task Own(DBusConnection connection, string name)
    {
        using var wish = connection.GetMessageWriter();
        // The signature "su" means a string and then an unsigned integer, so the name and the
        // flags must be written in that order. Awaiting the reply ensures the bus has handled the
        // request before the test goes on.
        wish.WriteMethodCallHeader("org.freedesktop.DBus", "/org/freedesktop/DBus", "org.freedesktop.DBus", "RequestName", "su");
        wish.WriteString(name);
        wish.WriteUInt32(0);
        return connection.CallMethodAsync(wish.CreateMessage());
    }

    sealed class Service(DBusConnection connection) : IPathMethodHandler
    {
        const uint Number = 5;

        public string Path => "/org/freedesktop/Notifications";
        public bool HandlesChildPaths => false;
        public string Told { get; private set; } = "";

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            // Calls other than Notify get four strings, the form of a reply to
            // GetServerInformation.
            if (context.Request.MemberAsString != "Notify")
            {
                using var answer = context.CreateReplyWriter("ssss");
                foreach (var fact in new[] { "Test", "Thornvale", "1", "1.2" }) answer.WriteString(fact);
                context.Reply(answer.CreateMessage());
                return default;
            }
            var request = context.Request.GetBodyReader();
            var (program, earlier) = (request.ReadString(), request.ReadUInt32());
            // This skips the icon; arguments can only be read in order, and the title and body
            // come after it.
            request.ReadString();
            Told = $"{program} {earlier}: {request.ReadString()} {request.ReadString()}";
            using var number = context.CreateReplyWriter("u");
            number.WriteUInt32(Number);
            context.Reply(number.CreateMessage());
            return default;
        }

        public void Click()
        {
            using var signal = connection.GetMessageWriter();
            // Without a destination the signal is broadcast. Its arguments are the notification's
            // number and the action, "default" being a click on the notification itself.
            signal.WriteSignalHeader(null, Path, "org.freedesktop.Notifications", "ActionInvoked", "us");
            signal.WriteUInt32(Number);
            signal.WriteString("default");
            connection.TrySendMessage(signal.CreateMessage());
        }
    }
}
