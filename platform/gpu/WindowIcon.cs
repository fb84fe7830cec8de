using SDL;
using static SDL.SDL3;

namespace Stage;

/// <summary>The game's icon in the task bar.</summary>
internal static unsafe class WindowIcon
{
    private const int Size = 96;

    public static void Show(SDL_Window* window, Texture picture)
    {
        var pixels = new uint[Size * Size];
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
                // Reverses the order of the rows, because textures begin with the lowest and icons with the highest.
                pixels[(Size - 1 - y) * Size + x] = Texture.Pack(picture.SampleBilinear((x + 0.5f) / Size, (y + 0.5f) / Size));
        fixed (uint* start = pixels)
        {
            var surface = SDL_CreateSurfaceFrom(Size, Size, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)start, Size * sizeof(uint));
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }
}
