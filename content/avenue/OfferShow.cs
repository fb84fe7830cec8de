namespace GameContent;

/// <summary>
/// Animations on the offer of the bonus level: coins that jump higher the longer the player waits, and running stripes.
/// </summary>
internal static class OfferShow
{
    public static void Dress(SceneObject card, Button play)
    {
        // The coins are larger on wider screens. On an upright phone they have their normal size.
        var stage = Ui.Group(card, "Stage", Place.Top(0, 190, 400, 330));
        stage.Add<AspectObject>().minScale = 0.56f;
        stage.Get<AspectObject>()!.scaleMultiplier = new Vector3(1 / 0.5625f);
        var coins = Sheet.Picture(stage, "Coins", Place.Middle(0, 20, 250, 250), Icons.Earnings);
        var shade = Ui.Box(stage, "Shade", Place.Middle(0, -104, 170, 24), Color.Black.WithAlpha(0.3f), BoxStyle.Round);
        shade.TakesPointer = false;
        shade.Softness = 14;
        shade.Transform.SiblingIndex = 0;
        var shadow = shade.Object.Add<AnimatedShadow>();
        shadow.targetTrans = coins.Transform;
        shadow.upperScaleFactor = 0.5f;

        var jump = coins.Object.Add<AnimatedObject>();
        jump.showOnEnableDisable = true;
        jump.loop = true;
        jump.animDuration = 0.9f;
        jump.usePosition = true;
        jump.yPositionCurveAdd = Curve.Flat((0, 0), (0.32f, 34), (0.64f, 0), (0.9f, 0));
        var higher = coins.Object.Add<IncreasePositionMultiplier>();
        higher.idleTimeToStart = 1.5f;
        higher.targetPositionCurveMultiplier = 2.2f;

        AddStripes(card);
        var glow = Ui.Box(card, "Glow", Place.Bottom(0, 36, 620, 220), ScreenLook.SunLight.WithAlpha(0.5f), 80);
        glow.TakesPointer = false;
        glow.Softness = 40;
        glow.Transform.SiblingIndex = play.Transform.SiblingIndex;
        glow.Object.Add<RectTransformWidthAnimator>().changePercent = 9;

        var wait = Ui.Group(card, "Loading", Place.Bottom(0, 56, 560, 180));
        ScreenLook.Text(wait, "Text", Place.Fill(), "loading_video", 56, outline: 6);
        var ready = play.Object.Parent!.Add<Utils.UI.VideoContentEnabler>();
        ready.videoType = BonusType.live_ops_unlocked;
        ready.showOnEnableDisable = true;
        ready.videoContents = [wait];
        ready.hideWhenLoading = [play.Object, glow.Object];
    }

    /// <summary>Adds a holder for the title. The holder falls into place and bounces, together with everything that it contains.</summary>
    public static SceneObject Drop(SceneObject card)
    {
        var holder = Ui.Group(Ui.Group(card, "TitlePlace", Place.Top(0, 115, 0, 0)), "Drop", Place.Sized(0, 0));
        var fall = holder.Add<LocalPositionAnimation>();
        fall.startOnEnable = true;
        fall.startPos = new Vector3(0, 420, 0);
        fall.duration = 0.9f;
        fall.curve = Curve.Lines((0, 0), (0.35f, 0.3f), (0.6f, 1), (0.72f, 0.92f), (0.84f, 1), (0.92f, 0.98f), (1, 1));
        return holder;
    }

    /// <summary>Adds bands of stripes that move across the card all the time.</summary>
    private static void AddStripes(SceneObject card)
    {
        var picture = ContentStore.Shared("offer stripes", static () =>
        {
            var made = new Texture(32, 32) { Name = "offer stripes" };
            for (var y = 0; y < 32; y++)
                for (var x = 0; x < 32; x++)
                    made.SetPixel(x, y, (x + y) % 32 < 16 ? ScreenLook.Sun : ScreenLook.Red);
            made.Apply();
            return made;
        });
        var band = Ui.Texture(card, "Stripes", Place.Top(0, 176, 820, 18), picture);
        band.UvRect = new Rect(0, 0, 26, 0.6f);
        band.TakesPointer = false;
        var run = band.Object.Add<TilingRawImage>();
        run.tilingSpeed = new Vector2(-0.9f, 0);
        var lower = Ui.Texture(card, "Stripes", Place.Top(0, 524, 820, 18), picture);
        lower.TakesPointer = false;
        run.additionalImages = [lower];
    }
}
