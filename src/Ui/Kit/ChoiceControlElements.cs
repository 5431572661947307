/*
 * Builds check boxes, switches, filters and several kinds of tab bar from graphics and a state
 * object, a Toggle or a Tabs. A click only changes the state object, through Turn or Tap. The look
 * follows from that: paint callbacks read IsChosen or Chosen to pick a prepared picture, while
 * handlers of Shown or Changed move the knob, show the tick and restyle labels. Code that captures
 * a state object therefore needs it to be created first.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit.Surfaces;
using Infrastructure.Localization;

namespace Game.Kit;

/// Creates controls for selecting options.
public static class ChoiceControlElements
{
    extension(ISceneElement parent)
    {
        /// A check box with a text beside it.
        public Toggle CheckBox(string text) => parent.CheckBox(text, out _);

        public Toggle CheckBox(string text, out Label label)
        {
            var toggle = parent.Child("CheckBox").Add(new TouchArea()).Turns(new Toggle());
            var row = toggle.Row(spacing: 13).Fill();
            // The tick starts hidden, and the Shown handler below makes it follow the toggle.
            var tick = row.Paint(new CheckBoxFrame()).Center(43, 43).Icon("tick", 45).Move(x: 7, y: 1).Hidden();
            label = row.Text(text, TextStyles.Quiet(24));
            toggle.Shown += tick.Object.SetActive;
            return toggle;
        }

        /// A switch whose knob is on the right when it is on.
        public Toggle Switch()
        {
            var toggle = new Toggle();
            var (on, off) = (new SwitchTrack(IsChosen: true), new SwitchTrack(IsChosen: false));
            var track = parent.Paint("Switch", () => toggle.IsChosen ? on : off).Center(100, 53);
            // The knob is 57 wide and sits 23 off the centre, so it reaches 28.5 + 23 = 51.5 and
            // sticks out 1.5 beyond the end of the 100 wide track.
            var knob = track.Paint(new SwitchKnob()).Center(57, 57, x: -23);
            toggle.Shown += isOn => knob.Object.Position = new(isOn ? 23 : -23, 0);
            return track.Turns(toggle);
        }

        /// A toggle that filters a list. Highlighted while active.
        public Toggle Filter(string? icon, ToggleGroup? group = null)
        {
            var toggle = new Toggle { Group = group };
            var (on, off) = (new FilterButtonBackground(IsChosen: true), new FilterButtonBackground(IsChosen: false));
            var tile = parent.Paint("Filter", () => toggle.IsChosen ? on : off).Center(67, 61);
            if (icon is not null) tile.Icon(icon, 44);
            return tile.Turns(toggle);
        }

        /// Tabs with gaps between them. The first one is selected.
        public Tabs Tabs(float width, params string[] names)
        {
            var tabs = new Tabs();
            var (chosen, other) = (new TabPill(IsChosen: true), new TabPill(IsChosen: false));
            var row = parent.Row(spacing: 9);
            // The loop variables are new in each pass, so the paint callback keeps the index of
            // its own tab.
            foreach (var (index, own) in TabWidths(width, names, textSize: 24).Index())
                row.Paint("Tab", () => tabs.Chosen == index ? chosen : other).Center(own, 61).Tab(tabs, index, names[index], textSize: 24);
            return row.Object.Add(tabs);
        }

        /// The main tab bar at the lower edge of the window, drawn as a castle wall with towers. The wall covers the full width, the tabs only the central
        /// column.
        public Tabs CastleTabs(params (string Icon, string Name)[] tabs)
        {
            var tabBar = new Tabs { FirstTabIndex = 2 };
            // One picture per possible selection, since the whole wall is drawn as one. The lookup
            // by Chosen needs at least one tab.
            var pictures = tabs.Select((_, index) => new CastleWallTabBarPicture(tabs.Length, index)).ToArray();
            var footer = parent.Child("TabWall").DockBottom(Surfaces.CastleWallTabBarPicture.Height);
            footer.Paint("Wall", () => pictures[tabBar.Chosen]).Fill().FromEdgeToEdge();
            footer.Child("Stones").Add(new TouchArea()).BlockTouches().HeightShare(0, Surfaces.CastleWallTabBarPicture.WallShare).FromEdgeToEdge();
            // The index goes in as an argument, because lambdas capturing i itself would all see
            // its final value.
            for (var i = 0; i < tabs.Length; i++) footer.AddCastleTab(tabBar, i, tabs[i].Icon, tabs[i].Name, of: tabs.Length);
            return footer.Add(tabBar);
        }

        /// Tabs without gaps on a dark background, for short names.
        public Tabs PanelTabs(params string[] names)
        {
            var tabs = new Tabs();
            var pictures = names.Select((_, index) => new PanelTabs(names.Length, index)).ToArray();
            var panel = parent.Paint("PanelTabs", () => pictures[tabs.Chosen]);
            for (var i = 0; i < names.Length; i++)
                panel.Child("Tab").Add(new TouchArea()).Part(i, of: names.Length).Tab(tabs, i, names[i], textSize: 27);
            return panel.Object.Add(tabs);
        }
    }

    /// The widths of tabs with these names. They are equal, unless a name needs more than its share.
    public static float[] TabWidths(float width, string[] names, float textSize)
    {
        const float Sides = 14;
        // Measures the translated text, as that is what a tab shows, plus the margin on both
        // sides.
        var needed = Array.ConvertAll(names,
            name => 2 * Sides + new Label { Style = TextStyles.OnTab(textSize, isChosen: false), Text = name.TranslateIfKey() }.Preferred.X);
        // Without names the test also holds, so the result is empty and the division below never
        // meets a length of 0.
        if (needed.All(own => own <= width)) return [.. names.Select(_ => width)];
        var (room, sum) = (width * names.Length, needed.Sum());
        // With width 100, needs of 60, 70 and 140 leave 30 of the 300 spare, so each tab gains 10:
        // 70, 80, 150. Needs of 100, 100 and 200 exceed 300 and shrink in proportion to 75, 75,
        // 150.
        return Array.ConvertAll(needed, own => sum > room ? own * room / sum : own + (room - sum) / names.Length);
    }

    /// <summary>
    /// Puts the toggle on the same object as the area that is clicked, and returns it for the
    /// caller to keep.
    /// </summary>
    static Toggle Turns(this Graphic area, Toggle toggle)
    {
        area.Clickable().Clicked += toggle.Turn;
        return area.Object.Add(toggle);
    }

    static void AddCastleTab(this SceneObject footer, Tabs tabBar, int index, string icon, string name, int of)
    {
        var area = footer.Child(name).Add(new TouchArea()).Part(index, of);
        var image = area.Icon(icon, 63);
        var label = area.Text(name, TextStyles.OnCastleTab(isChosen: false)).AutoSize(16);
        area.Clickable().Clicked += () => tabBar.Tap(index);
        // Rise starts at .74 because 85 * .74 is about 63, the size of an icon that isn't chosen.
        // The icon thus grows from its old size, overshoots to 1.08 and settles at 1.
        var rise = image.Object.Add(new Animator { IsUnscaled = true })
            .State("Rest", new Clip(.01f))
            .State("Rise", new Clip(.22f).Track(size => image.Object.Scale = new(size), (0, .74f), (.14f, 1.08f), (.22f, 1)));
        tabBar.Changed += chosen =>
        {
            // Sets the new size first, since the animation only scales what Show has laid out.
            Show(chosen);
            if (chosen == index && rise.IsOn) rise.Play("Rise");
        };
        // Changed reports later selections only, so the first layout is made here, without
        // animation.
        Show(tabBar.Chosen);

        void Show(int chosen)
        {
            var size = chosen == index ? 85 : 63;
            // The chosen tab's area extends to the full height of the bar, the others end at the
            // top of the wall. X stays as Part set it.
            area.Object.AnchorMax = area.Object.AnchorMax with { Y = chosen == index ? 1 : Surfaces.CastleWallTabBarPicture.WallShare };
            image.Bottom(size, size, y: 42);
            label.Style = TextStyles.OnCastleTab(chosen == index);
            // With 5 tabs, a share is 144: the chosen label gets 152, the others 118.
            label.Bottom(720f / of + (chosen == index ? 8 : -26), 34, y: 8);                  // towers are wider than their tabs
        }
    }

    static void Tab(this Graphic area, Tabs tabs, int index, string name, float textSize)
    {
        // The label takes its first style from the current selection, then follows Changed.
        var label = area.Text(name, TextStyles.OnTab(textSize, tabs.Chosen == index)).Fill(sides: 8, ends: 0).AutoSize(18);
        tabs.Changed += chosen => label.Style = TextStyles.OnTab(textSize, chosen == index);
        area.Clickable().Clicked += () => tabs.Tap(index);
    }
}
