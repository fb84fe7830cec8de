namespace GameContent;

/// <summary>The walls of flats with their windows: which are lit, and a picture of them for walls that are far off.</summary>
internal static class FlatsWall
{
    /// <summary>Side of a room, which has one window.</summary>
    public const float Room = 3.2f;

    public const int MostStoreys = 10;

    // The rooms of the short sides stand behind those of the long ones.
    private const int LongSide = 5;
    private const int ShortSide = 3;

    private const int RoomPixels = 16;
    private const int Kinds = 4;
    private const int PictureRooms = LongSide + ShortSide;

    // The lowest row is white, for all that has no windows.
    private const int PictureRows = 1 + Kinds * MostStoreys;

    private static readonly Color[] Walls = [Color.Hex("FF8B70"), Color.Hex("4FC3C6"), Color.Hex("FFF4EA"), Color.Hex("FFDCC4")];
    private static readonly Color LitWindow = Color.Hex("FFD66B").WithAlpha(0);
    private static readonly Color DarkWindow = Color.Hex("54506E");
    private static readonly Color Dark = Color.Hex("7078D0");

    public static Vector2 White { get; } = new(0.5f, 0.5f / PictureRows);

    public static Material Paint => ContentStore.Shared("paint flats", static () => new Surface { Texture = Picture() }.Make("flats"));

    /// <summary>Its lit windows shine.</summary>
    public static Material PaintAtNight =>
        ContentStore.Shared("paint flats at night", static () => new Surface { Texture = Picture(), Shines = true }.Make("flats at night"));

    /// <summary>Far from all lamps: only windows are seen, and a few of them are lit.</summary>
    public static Material PaintInDark =>
        ContentStore.Shared(
            "paint flats in the dark",
            static () => new Surface { Texture = Picture(isDark: true), Shines = true }.Make("flats in the dark")
        );

    public static Color WallOf(int kind) => Walls[kind % Kinds];

    /// <param name="room">From the left, on the short side behind those of the long one.</param>
    public static Color WindowOf(int kind, int room, int storey, bool dark = false) =>
        !dark && Relief.At(room * 3.7f + kind % Kinds * 11.3f, storey * 5.1f, 44) > -0.2f ? LitWindow : DarkWindow;

    public static int ShortRoom(int room) => LongSide + room;

    /// <summary>A block of one piece whose windows are painted on.</summary>
    public static void Add(MeshBuilder mesh, int kind, int rooms, int storeys)
    {
        var half = rooms * Room / 2;
        var depth = 4.5f;
        var height = storeys * Room;
        var middle = new Vector3(0, height / 2, 0);
        mesh.Paint(Color.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.TextureMap = at => OnPicture(kind, at.X / Room + rooms / 2f, at.Y);
            mesh.Face(
                middle,
                new(-half, 0, side * depth),
                new(-half, height, side * depth),
                new(half, height, side * depth),
                new(half, 0, side * depth)
            );
            mesh.TextureMap = at => OnPicture(kind, LongSide + (at.Z / depth + 1) / 2 * ShortSide, at.Y);
            mesh.Face(
                middle,
                new(side * half, 0, -depth),
                new(side * half, height, -depth),
                new(side * half, height, depth),
                new(side * half, 0, depth)
            );
        }
        mesh.TextureMap = static _ => White;
    }

    private static Vector2 OnPicture(int kind, float room, float height) =>
        new(room / PictureRooms, (1 + kind % Kinds * MostStoreys + height / Room) / PictureRows);

    private static Texture Picture(bool isDark = false)
    {
        var picture = new Texture(PictureRooms * RoomPixels, PictureRows * RoomPixels);
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < picture.Width; x++)
                picture.SetPixel(x, y, isDark ? InDark(ColorAt(x, y), x, y) : ColorAt(x, y));
        picture.Apply();
        return picture;
    }

    private static Color InDark(Color color, int x, int y) =>
        color.A > 0 ? Color.Lerp(color, Color.White, 0.3f) * Dark
        : Relief.At(x / RoomPixels * 5.3f, y / RoomPixels * 2.9f, 45) > -0.3f ? color
        : DarkWindow * Dark;

    private static Color ColorAt(int x, int y)
    {
        var row = y / RoomPixels - 1;
        if (row < 0)
            return Color.White;
        var across = (x % RoomPixels + 0.5f) / RoomPixels;
        var up = (y % RoomPixels + 0.5f) / RoomPixels;
        var isWindow = Math.Abs(across - 0.5f) < 0.23f && Math.Abs(up - 0.55f) < 0.25f;
        return isWindow ? WindowOf(row / MostStoreys, x / RoomPixels, row % MostStoreys) : WallOf(row / MostStoreys);
    }
}
