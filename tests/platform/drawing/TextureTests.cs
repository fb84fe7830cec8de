using System.Buffers.Binary;
using System.Diagnostics;
using SkiaSharp;

namespace Platform.Tests.Drawing;

public sealed class TextureTests
{
    [Fact]
    public void Invalid_image_data_leaves_the_texture_unchanged()
    {
        var texture = new Texture(2, 2);
        texture.SetPixel(1, 1, Color.Red);
        var file = texture.EncodePng();
        foreach (var bytes in (byte[][])[[], [1, 2, 3], "not a picture at all"u8.ToArray(), file[..20], file[..^30]])
        {
            var other = new Texture(3, 1);
            other.SetPixel(0, 0, Color.Green);
            Assert.False(other.Decode(bytes));
            Assert.Equal((3, 1, Color.Green), (other.Width, other.Height, other.GetPixel(0, 0)));
        }
        var good = new Texture(7, 7);
        Assert.True(good.Decode(file));
        Assert.Equal((2, 2, Color.Red), (good.Width, good.Height, good.GetPixel(1, 1)));
    }

    [Theory]
    [InlineData(1_000_000, 4295)]
    [InlineData(16384, 16384)]
    [InlineData(1, 5000)]
    public void Image_that_claims_to_be_huge_is_refused(int width, int height)
    {
        var file = new Texture(1, 1).EncodePng();
        // In a PNG file, the image's width and height are at bytes 16 and 20. The checksum behind them covers 17 bytes.
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), width);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), height);
        BinaryPrimitives.WriteUInt32BigEndian(file.AsSpan(29), Checksum(file.AsSpan(12, 17)));

        Assert.False(new Texture(1, 1).Decode(file));
        using var run = new GameRun();
        Assert.Equal((0, 0), (new VideoClip("huge", file).Width, new VideoClip("huge", file).Height));
    }

    private static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        var rest = uint.MaxValue;
        foreach (var value in bytes)
        {
            rest ^= value;
            for (var bit = 0; bit < 8; bit++)
                rest = rest >> 1 ^ ((rest & 1) == 0 ? 0 : 0xEDB88320);
        }
        return ~rest;
    }

    [Fact]
    public void Reading_a_texture_waits_until_it_is_fully_painted()
    {
        var texture = new Texture(2, 1, static () => [Color.Red, Color.Green]);
        texture.SetPixel(0, 0, Color.Blue);
        Assert.Equal((Color.Blue, Color.Green), (texture.GetPixel(0, 0), texture.GetPixel(1, 0)));
        Assert.Equal(8, texture.Bytes.Length);
    }

    [Fact]
    public void Sampling_at_equal_size_is_exact()
    {
        var texture = new Texture(5, 3);
        var chance = new ChanceSource(1);
        for (var i = 0; i < 15; i++)
            texture.SetPixel(i % 5, i / 5, new Color(chance.Value, chance.Value, chance.Value));
        for (var i = 0; i < 15; i++)
            Assert.Equal(texture.GetPixel(i % 5, i / 5).R, texture.SampleBilinear(i % 5 / 5f, i / 5 / 3f).R, 0.00001f);
        var between = texture.SampleBilinear(1.5f / 5, 0).R;
        Assert.Equal((texture.GetPixel(1, 0).R + texture.GetPixel(2, 0).R) / 2, between, 0.0001f);
        Assert.Equal(texture.GetPixel(4, 2), texture.SampleBilinear(1, 1));
    }

    [Fact]
    public void Render_texture_reads_as_the_clear_colour_without_a_graphics_card()
    {
        using var run = new GameRun();
        Camera camera = null!;
        run.Load(s => camera = s.Object("Camera").Add<Camera>());
        camera.ClearColor = Color.Blue;
        camera.Target = new RenderTexture(4, 4);
        camera.Render();
        var read = new Texture(4, 4);
        read.ReadFrom(camera.Target, 0, 0, 4, 4);
        Assert.Equal(Color.Blue, read.GetPixel(2, 2));
    }

    [Fact]
    public void Run_without_images_draws_nothing_even_after_one_with_images()
    {
        new GameRun(new RunOptions { Pictures = true, PictureWidth = 180 }).Dispose();
        using var run = new GameRun();
        Assert.False(Gpu.IsReady);
    }

    [Fact]
    public void Video_ends_once_per_loop_even_while_the_game_is_paused()
    {
        var errors = 0;
        using var run = new GameRun();
        EngineLog.Written += (level, _) => errors += level == LogLevel.Error ? 1 : 0;
        VideoPlayer player = null!;
        run.Load(s =>
        {
            player = s.Object("Player").Add<VideoPlayer>();
            player.PlayOnCreation = false;
        });
        var ends = 0;
        player.LoopPointReached += _ => ends++;
        player.Clip = new VideoClip("clip", Film());
        Assert.Equal((16, 8), (player.Width, player.Height));
        Time.Scale = 0;
        player.Loop = true;
        player.Play();
        run.Step(35);
        Assert.Equal((2, true), (ends, player.IsPlaying));
        player.Loop = false;
        run.Step(35);
        Assert.Equal((3, false), (ends, player.IsPlaying));

        player.LoopPointReached += Fail;
        player.Play();
        run.Step(35);
        Assert.Equal((4, false, 1), (ends, player.IsPlaying, run.Exceptions));
        player.LoopPointReached -= Fail;

        errors = 0;
        player.Clip = new VideoClip("broken", [1, 2, 3]);
        player.Play();
        run.Step(5);
        Assert.Equal((4, false, 1), (ends, player.IsPlaying, errors));

        static void Fail(VideoPlayer player) => throw new InvalidOperationException("A handler of the game fails.");
    }

    [Fact]
    public void Video_with_large_frames_never_blocks_the_game()
    {
        const int side = 1400;
        using var film = VideoFile.Open(Film(side, side))!;
        var pixels = new byte[side * side * 4];
        // Each call asks for the last frame of the film, but decodes only one more frame than the call before.
        foreach (var red in (ReadOnlySpan<int>)[0, 60, 120, 180, 180])
        {
            Assert.True(film.Read(3, pixels));
            Assert.InRange(pixels[0], red - 9, red + 9);
            Assert.InRange(pixels[^2], 240, 255);
        }
        Assert.Null(VideoFile.Open(Film(4096, 1024)));
    }

    [Fact]
    public void Video_frames_that_restore_the_previous_one_play_correctly()
    {
        using var film = VideoFile.Open(Gif(4))!;
        var pixels = new byte[3 * 4];
        // Each frame paints one green pixel over the first frame, which is all red.
        foreach (var frame in (ReadOnlySpan<int>)[0, 1, 2, 3, 0, 2])
        {
            Assert.True(film.Read(frame, pixels));
            var greens = Enumerable.Range(0, 3).Select(i => (int)pixels[i * 4 + 1]);
            Assert.Equal(Enumerable.Range(1, 3).Select(i => i == frame ? 255 : 0), greens);
        }
    }

    [Fact]
    public void Video_with_too_many_frames_is_refused_at_once()
    {
        var film = Film();
        var lastFrame = film[film.AsSpan().LastIndexOf("ANMF"u8)..];
        byte[] longFilm = [.. film, .. Enumerable.Repeat(lastFrame, 30_000).SelectMany(static frame => frame)];
        // The file's length without its first 8 bytes.
        BinaryPrimitives.WriteInt32LittleEndian(longFilm.AsSpan(4), longFilm.Length - 8);

        var watch = Stopwatch.StartNew();
        Assert.Null(VideoFile.Open(Gif(60_000)));
        Assert.Null(VideoFile.Open(longFilm));
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 1);
    }

    /// <summary>A GIF of three red pixels. Each later frame paints one of them green and is undone before the next.</summary>
    private static byte[] Gif(int frames)
    {
        List<byte> file = [.. "GIF89a"u8, 3, 0, 1, 0, 0x80, 0, 0, 255, 0, 0, 0, 255, 0];
        for (var i = 0; i < frames; i++)
        {
            var restoresPrevious = i > 0;
            byte[] delay = [0x21, 0xF9, 4, (byte)(restoresPrevious ? 3 << 2 : 1 << 2), 5, 0, 0, 0];
            // LZW codes of 3 bits, lowest bits first: clear, the colours, end.
            byte[] frame = restoresPrevious
                ? [0x2C, (byte)((i - 1) % 3), 0, 0, 0, 1, 0, 1, 0, 0, 2, 2, 0b01_001_100, 0b1, 0]
                : [0x2C, 0, 0, 0, 0, 3, 0, 1, 0, 0, 2, 2, 0b00_000_100, 0b0101_000_0, 0];
            file.AddRange(delay);
            file.AddRange(frame);
        }
        file.Add(0x3B);
        return [.. file];
    }

    /// <summary>A video of four frames of 60 ms. The upper half stays blue, and the lower half turns from black to red.</summary>
    private static byte[] Film(int width = 16, int height = 8)
    {
        using var encoder = new MemoryStream();
        var frames = new List<SKWebpEncoderFrame>();
        for (var i = 0; i < 4; i++)
        {
            var picture = new SKBitmap(width, height);
            picture.Erase(new SKColor((byte)(i * 60), 0, 0));
            picture.Erase(SKColors.Blue, new SKRectI(0, 0, width, height / 2));
            frames.Add(new SKWebpEncoderFrame(picture.PeekPixels(), TimeSpan.FromMilliseconds(60)));
        }
        SKWebpEncoder.EncodeAnimated(encoder, frames.ToArray(), SKWebpEncoderOptions.Default);
        return encoder.ToArray();
    }
}
