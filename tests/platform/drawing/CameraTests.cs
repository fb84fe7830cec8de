/*
 * Checks that the conversions of a camera between world, viewport and screen agree with each
 * other, with its rays and with its visibility test. One theory runs random points through several
 * projections, including mirrored ones. The other tests cover updates of a changed projection and
 * the choice of the main camera.
 */
namespace Platform.Tests.Drawing;

public sealed class CameraTests
{
    /// <summary>
    /// Each entry changes a default camera after loading. Mirroring is done by a factor on the
    /// projection that flips the horizontal axis.
    /// </summary>
    public static TheoryData<string, Action<Camera>> Eyes => new()
    {
        { "perspective", static _ => { } },
        { "wide", static c => c.FieldOfView = 140 },
        { "zoomed", static c => c.Zoom = 2.5f },
        { "orthographic", static c => (c.Orthographic, c.HalfHeight) = (true, 7) },
        { "mirrored", static c => c.ProjectionFactor = Matrix4x4.CreateScale(-1, 1, 1) },
        { "mirrored orthographic", static c => (c.Orthographic, c.ProjectionFactor) = (true, Matrix4x4.CreateScale(-1, 1, 1)) },
    };

    [Theory]
    [MemberData(nameof(Eyes))]
    public void Screen_positions_rays_and_frustum_planes_agree(string name, Action<Camera> set)
    {
        using var run = new GameRun();
        Camera camera = null!;
        // The scale of zero on one axis can't be inverted, so the results hold only if the camera
        // leaves the object's scale out of its calculations.
        run.Load(s => camera = s.Object(name, at: new(3, 2, -5), euler: new(20, 50, 10), scale: new(2, 0, 1)).Add<Camera>());
        set(camera);
        // A fixed seed gives the same points in each run, so a failure can be repeated.
        var chance = new ChanceSource(4);
        var seen = 0;
        for (var i = 0; i < 2000; i++)
        {
            var point = camera.Transform.Position + chance.InUnitSphere * 14;
            var screen = camera.WorldToScreen(point);
            var view = camera.WorldToViewport(point);
            // The test screen is 1080 by 1920 pixels, and viewport coordinates run from 0 to 1
            // across it.
            Assert.Equal(new Vector2(view.X * 1080, view.Y * 1920), new Vector2(screen.X, screen.Y));
            var depth = Vector3.Dot(point - camera.Transform.Position, camera.Transform.Forward);
            Assert.Equal(depth, screen.Z, 0.001f);
            // Close to the plane through the camera the perspective division becomes extreme, and
            // rounding would spoil the way back.
            if (Math.Abs(depth) < 0.5f)
                continue;
            Assert.True(
                Vector3.Distance(point, camera.ScreenToWorld(screen)) < 0.02f,
                $"{point} came back as {camera.ScreenToWorld(screen)}"
            );
            // Points within 0.001 of an edge count as neither inside nor outside, because rounding
            // could decide them either way.
            var inside = view is { X: > 0.001f and < 0.999f, Y: > 0.001f and < 0.999f } && depth > camera.Near;
            var outside = view.X is < -0.001f or > 1.001f || view.Y is < -0.001f or > 1.001f || depth < camera.Near;
            if (inside || outside)
                Assert.Equal(inside, camera.Sees(point));
            if (!inside)
                continue;
            seen++;
            var ray = camera.ScreenRay(screen.X, screen.Y);
            var direction = point - ray.Origin;
            // The cross product is close to zero when the point lies on the line of the ray. The
            // positive dot product makes sure it lies ahead and not behind.
            Assert.True(Vector3.Cross(direction, ray.Direction).Length() < 0.02f && Vector3.Dot(direction, ray.Direction) > 0);
        }
        // Without this the checks on visible points could pass by having met none.
        Assert.True(seen > 5);
    }

    [Fact]
    public void Mirrored_camera_follows_changes_of_its_field_of_view()
    {
        using var run = new GameRun();
        Camera camera = null!;
        run.Load(s => camera = s.Object("Camera").Add<Camera>());
        var point = new Vector3(1, 0, 10);
        var plain = camera.WorldToViewport(point).X;
        camera.ProjectionFactor = Matrix4x4.CreateScale(-1, 1, 1);
        // Mirroring turns a viewport position x into 1 - x.
        Assert.Equal(1 - plain, camera.WorldToViewport(point).X, 0.0001f);
        camera.FieldOfView = 30;
        // A narrower view moves the point away from the centre. The mirrored point is on the left,
        // so its X gets smaller, which shows that the factor is applied to the new projection.
        Assert.True(camera.WorldToViewport(point).X < 1 - plain);
        camera.ProjectionFactor = Matrix4x4.Identity;
        camera.FieldOfView = 60;
        Assert.Equal(plain, camera.WorldToViewport(point).X, 0.0001f);
    }

    [Fact]
    public void Main_camera_is_the_first_enabled_one()
    {
        using var run = new GameRun();
        var cameras = new Camera[3];
        run.Load(s =>
        {
            for (var i = 0; i < 3; i++)
            {
                cameras[i] = s.Object($"Camera {i}").Add<Camera>();
                // The first camera has no main tag and must be passed over, even though it comes
                // first.
                cameras[i].Object.Tag = i == 0 ? "" : Camera.MainTag;
            }
        });
        Assert.Same(cameras[1], Camera.Main);
        cameras[1].Enabled = false;
        Assert.Same(cameras[2], Camera.Main);
        cameras[1].Enabled = true;
        Assert.Same(cameras[1], Camera.Main);
        // Enabling a camera again puts it back in its old place in the list, not at the end.
        Assert.Equal(cameras, Camera.All);
        // An inactive object and a destroyed one both drop out, which leaves the untagged camera:
        // it is listed but isn't the main one.
        cameras[1].Object.SetActive(false);
        EngineObject.Destroy(cameras[2]);
        Assert.Null(Camera.Main);
        Assert.Single(Camera.All);
    }
}
