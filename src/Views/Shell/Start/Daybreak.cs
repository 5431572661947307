using Game.Art;
using Game.Art.Landscapes;

namespace Game.Shell.Start;

/// The land of the first picture, before anybody stands in it. Its file would have to wait for the reader of such files, which is slow to start.
static class Daybreak
{
    public static Landscape Land { get; } = new("dawn")
    {
        Zoom = 1,
        Layers =
        [
            new Veil(Top: 0, Bottom: 1600, [0x3B2A86, 0x7A4BB0, 0xE8709A, 0xFFB46A, 0xFFE9A8], Stops: [0, .2f, .42f, .56f, .68f], Opacities: null),
            Hill(
                "M-40 907L80 720L153 793L220 693L313 827L427 820L507 687L580 780L640 713L760 893L760 1000L-40 1000L-40 907Z",
                0xB586C9),
            Hill(
                "M-40 880L5 880C40 880 55 852 93 847C144 838 175 884 227 887C277 889 310 860 360 860C415 860 452 891 507 887" +
                "C559 883 588 840 640 840C670 840 690 862 715 862L760 862L760 1040L-40 1040L-40 880Z",
                0x9A7CC4),
            Hill(
                "M-40 944L5 944C45 944 75 937 120 933C179 928 221 949 280 949C310 949 330 933 360 933C400 933 427 950 467 949" +
                "C524 948 563 925 620 927C655 928 690 934 715 934L760 934L760 1307L-40 1307L-40 944Z",
                0x8FD468, 0x4F9F4C),
            Hill(
                "M-53 1291L10 1291C40 1291 55 1292 80 1287C148 1272 197 1273 267 1269C336 1266 384 1264 453 1267C523 1269 572 1271 640 1284" +
                "C668 1289 690 1291 712 1291L773 1291L773 1627L-53 1627L-53 1291Z",
                0x5F4A86, 0x2B1B48),
        ],
    };

    static Form Hill(string path, params Tone[] tones) => new(path, tones, Stops: null, Opacities: null);
}
