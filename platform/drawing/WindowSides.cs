using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Fills the sides of a wide window, beside the game's image, with a blurred and darker copy of that image.</summary>
internal sealed class WindowSides
{
    private const float Light = 0.6f;

    // Smaller and smaller copies of the image, each a quarter as wide and high as the previous one. Scaling down in steps prevents flicker.
    private readonly GpuTarget?[] _steps = new GpuTarget?[3];

    public void Fill(GameWindow window, PictureFinish finish)
    {
        var phone = window.Phone;
        if (window.IsHidden || phone.Width >= window.Width && phone.Height >= window.Height)
            return;
        var from = phone;
        var last = default(GpuTarget);
        var gl = Gpu.Gl;
        for (var i = 0; i < _steps.Length; i++)
        {
            var width = Math.Max(1, from.Width / 4);
            var height = Math.Max(1, from.Height / 4);
            if (_steps[i] is not { IsAlive: true } step || step.Width != width || step.Height != height)
            {
                _steps[i]?.Dispose();
                _steps[i] = step = new GpuTarget(width, height, depth: false);
            }
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, last?.Handle ?? 0);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, step.Handle);
            gl.BlitFramebuffer(
                from.X,
                from.Y,
                from.X + from.Width,
                from.Y + from.Height,
                0,
                0,
                width,
                height,
                ClearBufferMask.ColorBufferBit,
                BlitFramebufferFilter.Linear
            );
            from = new PixelArea(0, 0, width, height);
            last = step;
        }
        Gpu.SetTarget(null);
        last!.Color!.Bind(MaterialProgram.MainUnit);
        // Scales the image up to cover the window, around the same centre.
        var scale = Math.Max((float)window.Width / phone.Width, (float)window.Height / phone.Height);
        var w = (int)(phone.Width * scale);
        var h = (int)(phone.Height * scale);
        Gpu.SetViewport(new PixelArea((window.Width - w) / 2, (window.Height - h) / 2, w, h));
        Put(finish, new PixelArea(0, 0, phone.X, window.Height));
        Put(finish, new PixelArea(phone.X + phone.Width, 0, window.Width - phone.X - phone.Width, window.Height));
        Put(finish, new PixelArea(phone.X, 0, phone.Width, phone.Y));
        Put(finish, new PixelArea(phone.X, phone.Y + phone.Height, phone.Width, window.Height - phone.Y - phone.Height));
        Gpu.SetTarget(null);
    }

    private static void Put(PictureFinish finish, PixelArea area)
    {
        if (area.Width <= 0 || area.Height <= 0)
            return;
        Gpu.SetClip(area);
        finish.Copy(Light);
    }
}
