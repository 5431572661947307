/*
 * Describes the splash landscape as a sky gradient with three ridges before it, which SplashScene
 * draws through Land.
 */
using Game.Art.Landscapes;

namespace Game.Shell.Start;

/// The landscape of the splash screen. Defined in code, since reading landscape files would delay the first frame.
static class SplashBackdrop
{
    /// <summary>
    /// Listed from back to front. The last ridge starts at about 925 to 950 and so covers the lower
    /// edges of the others, at 1000 and 1040. Must stay above Land, because static initializers run
    /// in textual order and Land would otherwise get null.
    /// </summary>
    static readonly Layer[] layers =
    [
        new GradientLayer(Top: 0, Bottom: 1600, [0x3B2A86, 0x7A4BB0, 0xE8709A, 0xFFB46A, 0xFFE9A8], Stops: [0, .2f, .42f, .56f, .68f], Opacities: null),
        Rise("M-40 907L80 720L153 793L220 693L313 827L427 820L507 687L580 780L640 713L760 893L760 1000L-40 1000Z", 0x8E5BB5, 0xB06AB0),
        Rise("M-40 880L5 880C40 880 55 852 93 847C144 838 175 884 227 887C277 889 310 860 360 860C415 860 452 891 507 887C559 883 588 840 640 840"
            + "C670 840 690 862 715 862L760 862L760 1040L-40 1040Z", 0x6F4BA6, 0x6F4BA6),
        Rise("M-40 944L5 944C45 944 75 937 120 933C179 928 221 949 280 949C310 949 330 933 360 933C400 933 427 950 467 949C524 948 563 925 620 927"
            + "C655 928 690 934 715 934L760 934L760 1700L-40 1700Z", 0x54388C, 0x2E1F57),
    ];

    public static LandscapePicture Land { get; } = new("daybreak") { Layers = layers };

    static Form Rise(string path, int upper, int lower) => new(path, [upper, lower], Stops: null, Opacities: null);
}
