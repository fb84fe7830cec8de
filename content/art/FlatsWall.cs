namespace GameContent;

/// <summary>Walls and windows of blocks of flats. Distant blocks are plain boxes with the windows painted on a texture.</summary>
internal static class FlatsWall
{
    /// <summary>Width and height of a room in metres. Each room has one window.</summary>
    public const float RoomSize = 3.2f;

    public const int MaxStoreys = 10;

    /// <summary>
    /// Number of rooms on a long side of the house. The texture shows a long side of the house and, next to it, a short side.
    /// </summary>
    private const int LongSideRooms = 5;

    private const int ShortSideRooms = 3;

    private const int RoomPixels = 16;
    private const int Kinds = 4;
    private const int TextureRooms = LongSideRooms + ShortSideRooms;

    // The lowest row of the texture is white, for surfaces without windows.
    private const int TextureRows = 1 + Kinds * MaxStoreys;

    private static readonly Color[] Walls = [Color.Hex("FF8B70"), Color.Hex("4FC3C6"), Color.Hex("FFF4EA"), Color.Hex("FFDCC4")];
    private static readonly Color LitWindow = Color.Hex("FFD66B").WithAlpha(0);
    private static readonly Color DarkWindow = Color.Hex("54506E");
    private static readonly Color Dark = Color.Hex("7078D0");

    /// <summary>Texture coordinate of the white row, for surfaces without windows.</summary>
    public static Vector2 White { get; } = new(0.5f, 0.5f / TextureRows);

    public static Material Paint => ContentStore.Shared("paint flats", static () => new Surface { Texture = Picture() }.Make("flats"));

    /// <summary>Material of the blocks at night, when lit windows glow.</summary>
    public static Material PaintAtNight =>
        ContentStore.Shared("paint flats at night", static () => new Surface { Texture = Picture(), Shines = true }.Make("flats at night"));

    /// <summary>Material of blocks far from all lamps: dark walls with a few lit windows.</summary>
    public static Material PaintInDark =>
        ContentStore.Shared(
            "paint flats in the dark",
            static () => new Surface { Texture = Picture(isDark: true), Shines = true }.Make("flats in the dark")
        );

    public static Color WallOf(int kind) => Walls[kind % Kinds];

    /// <param name="room">
    /// Index of the room from the left. Rooms of the short side follow those of the long side.
    /// </param>
    public static Color WindowOf(int kind, int room, int storey, bool dark = false) =>
        !dark && Relief.At(room * 3.7f + kind % Kinds * 11.3f, storey * 5.1f, 44) > -0.2f ? LitWindow : DarkWindow;

    public static int ShortRoom(int room) => LongSideRooms + room;

    /// <summary>Adds a whole block as one box with painted windows.</summary>
    public static void Add(MeshBuilder mesh, int kind, int rooms, int storeys)
    {
        var half = rooms * RoomSize / 2;
        var depth = 4.5f;
        var height = storeys * RoomSize;
        var middle = new Vector3(0, height / 2, 0);
        mesh.Paint(Color.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.TextureMap = at => TextureAt(kind, at.X / RoomSize + rooms / 2f, at.Y);
            mesh.Face(
                middle,
                new(-half, 0, side * depth),
                new(-half, height, side * depth),
                new(half, height, side * depth),
                new(half, 0, side * depth)
            );
            mesh.TextureMap = at => TextureAt(kind, LongSideRooms + (at.Z / depth + 1) / 2 * ShortSideRooms, at.Y);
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

    private static Vector2 TextureAt(int kind, float room, float height) =>
        new(room / TextureRooms, (1 + kind % Kinds * MaxStoreys + height / RoomSize) / TextureRows);

    private static Texture Picture(bool isDark = false)
    {
        var picture = new Texture(TextureRooms * RoomPixels, TextureRows * RoomPixels);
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
        return isWindow ? WindowOf(row / MaxStoreys, x / RoomPixels, row % MaxStoreys) : WallOf(row / MaxStoreys);
    }
}
