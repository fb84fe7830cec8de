namespace Stage;

/// <summary>The shaders of <see cref="PictureFinish"/>, which draw over the whole image.</summary>
internal static class PictureShaders
{
    /// <summary>Shader function that converts a depth to a distance from the camera, for cameras with perspective.</summary>
    private const string Distance = """
        float distanceOf(float depth) { return 1.0 / (fromClip[2][3] * (depth * 2.0 - 1.0) + fromClip[3][3]); }

        """;

    /// <summary>Shader constant: beyond this distance in metres, corners are not darkened.</summary>
    private const string Farthest = """
        const float farthest = 220.0;

        """;

    /// <summary>Shader that writes the distance of each pixel from the camera, at half the size of the image.</summary>
    public const string DistanceFragment = ShaderSource.Frame + Distance + """
        in vec2 vPlace;
        uniform sampler2DMS uDepth;
        out vec4 result;
        void main() {
          // Each pixel of the result covers four pixels of the image. Read only the lower left one: an average would bend flat ground.
          ivec2 size = textureSize(uDepth), at = min(ivec2(gl_FragCoord.xy) * 2, size - 1);
          float depth = texelFetch(uDepth, at, 0).r;
          result = vec4(depth >= 1.0 ? 1e5 : distanceOf(depth));
        }
        """;

    /// <summary>
    /// Shader that finds corners to darken. It looks at two rings of points around each pixel and writes how much of the sky is not
    /// blocked.
    /// </summary>
    public const string OcclusionFragment = Farthest + """
        in vec2 vPlace;
        uniform sampler2D uDepth;
        // X and y: size of a pixel. Z and w: width and height of the view at distance 1.
        uniform vec4 uValues;
        out vec4 result;

        vec3 seenAt(vec2 at) { return vec3((at - 0.5) * uValues.zw, 1.0) * texture(uDepth, at).r; }

        void main() {
          vec3 here = seenAt(vPlace);
          if (here.z >= farthest) { result = vec4(1.0, min(here.z, 60000.0), 0.0, 1.0); return; }
          vec2 pixel = uValues.xy;
          vec3 right = seenAt(vPlace + vec2(pixel.x, 0.0)) - here, left = here - seenAt(vPlace - vec2(pixel.x, 0.0));
          vec3 up = seenAt(vPlace + vec2(0.0, pixel.y)) - here, down = here - seenAt(vPlace - vec2(0.0, pixel.y));
          vec3 dx = abs(right.z) < abs(left.z) ? right : left;
          vec3 dy = abs(up.z) < abs(down.z) ? up : down;
          vec3 normal = normalize(cross(dy, dx));
          float turn = 6.2831853 * fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
          vec2 direction = vec2(cos(turn), sin(turn));
          // Rotation by the golden angle, which spreads the samples evenly.
          const mat2 step_ = mat2(-0.7373688, 0.6754903, -0.6754903, -0.7373688);
          float closed = 0.0;
          for (int ring = 0; ring < 2; ring++) {
            float radius = ring == 0 ? 0.55 : 2.4;
            vec2 reach = min(radius / here.z, 0.25 * uValues.w) / uValues.zw;
            float sum = 0.0;
            for (int i = 0; i < 16; i++) {
              vec3 there = seenAt(vPlace + direction * reach * sqrt((float(i) + 0.5) / 16.0)) - here;
              float far = length(there);
              sum += clamp(dot(normal, there) / max(far, 1e-4) - 0.1, 0.0, 1.0) * clamp(1.6 - 1.6 * far / radius, 0.0, 1.0);
              direction = step_ * direction;
            }
            closed += sum / 16.0 * (ring == 0 ? 3.4 : 3.0);
          }
          result = vec4(clamp(1.0 - closed, 0.0, 1.0), here.z, 0.0, 1.0);
        }
        """;

    /// <summary>Shader that blurs the darkness of corners in one direction. It does not blur across the edges of objects.</summary>
    public const string OcclusionBlurFragment = Farthest + """
        in vec2 vPlace;
        uniform sampler2D uMain;
        uniform vec4 uValues;
        out vec4 result;
        void main() {
          vec2 here = texture(uMain, vPlace).rg;
          if (here.g >= farthest) { result = vec4(1.0, here.g, 0.0, 1.0); return; }
          float sum = here.r, weight = 1.0;
          for (int i = -3; i <= 3; i++) {
            if (i == 0) continue;
            vec2 there = texture(uMain, vPlace + uValues.xy * float(i)).rg;
            float w = exp(-float(i * i) / 9.0) * clamp(1.0 - abs(there.g - here.g) / (0.15 + 0.03 * here.g), 0.0, 1.0);
            sum += there.r * w;
            weight += w;
          }
          result = vec4(sum / weight, here.g, 0.0, 1.0);
        }
        """;

    /// <summary>Shader function that returns the mean colour of a pixel's samples.</summary>
    private const string MixedSamples = """
        vec4 mixed(sampler2DMS samples, ivec2 at) {
          vec4 sum = vec4(0.0);
          for (int i = 0; i < SAMPLES; i++) sum += texelFetch(samples, at, i);
          return sum / float(SAMPLES);
        }

        """;

    /// <summary>Shader that mixes the samples of each pixel into one colour and applies ambient occlusion.</summary>
    public const string JoinFragment = ShaderSource.Frame + Distance + Farthest + MixedSamples + """
        in vec2 vPlace;
        uniform sampler2D uMain;
        uniform sampler2DMS uDepth;
        uniform sampler2DMS uSamples;
        uniform vec4 uValues;
        out vec4 result;
        void main() {
          ivec2 pixel = ivec2(gl_FragCoord.xy);
          float depth = texelFetch(uDepth, pixel, 0).r;
          gl_FragDepth = depth;
          result = mixed(uSamples, pixel);
          if (depth >= 1.0) return;
          float distance = distanceOf(depth);
          if (distance >= farthest) return;
          vec2 at = vPlace / uValues.xy - 0.5;
          vec2 part = fract(at);
          vec2 low = (floor(at) + 0.5) * uValues.xy;
          float sum = 0.0, weight = 1e-5;
          for (int i = 0; i < 4; i++) {
            vec2 step_ = vec2(i & 1, i >> 1);
            vec2 there = texture(uMain, low + step_ * uValues.xy).rg;
            vec2 share = mix(1.0 - part, part, step_);
            float w = (share.x * share.y + 0.001) / (0.02 + abs(there.g - distance) / distance);
            sum += there.r * w;
            weight += w;
          }
          float open = sum / weight;
          open = mix(open, 1.0, smoothstep(60.0, farthest, distance));
          result.rgb *= mix(vec3(0.30, 0.26, 0.36), vec3(1.0), open);
        }
        """;

    /// <summary>
    /// Shader that keeps only what is brighter than white paper, for the glow around it. The result has a quarter of the image's width.
    /// </summary>
    public const string BrightFragment = """
        in vec2 vPlace;
        uniform sampler2D uMain;
        uniform vec4 uValues;
        out vec4 result;
        void main() {
          vec3 sum = vec3(0.0);
          for (int i = 0; i < 4; i++) {
            vec3 c = texture(uMain, vPlace + (vec2(i & 1, i >> 1) * 2.0 - 1.0) * uValues.xy).rgb;
            float top = max(c.r, max(c.g, c.b));
            sum += c * (min(max(top - 4.5, 0.0), 12.0) / max(top, 1e-4));
          }
          result = vec4(sum / 4.0, 1.0);
        }
        """;

    public const string GlowBlurFragment = """
        in vec2 vPlace;
        uniform sampler2D uMain;
        uniform vec4 uValues;
        out vec4 result;
        void main() {
          vec3 sum = texture(uMain, vPlace).rgb * 0.1964826;
          sum += (texture(uMain, vPlace + uValues.xy * 1.4117647).rgb + texture(uMain, vPlace - uValues.xy * 1.4117647).rgb) * 0.2969069;
          sum += (texture(uMain, vPlace + uValues.xy * 3.2941176).rgb + texture(uMain, vPlace - uValues.xy * 3.2941176).rgb) * 0.0944704;
          sum += (texture(uMain, vPlace + uValues.xy * 5.1764706).rgb + texture(uMain, vPlace - uValues.xy * 5.1764706).rgb) * 0.0103814;
          result = vec4(sum, 1.0);
        }
        """;

    /// <summary>Shader that adds the glow and converts light to screen colours.</summary>
    public const string FinishFragment = ShaderSource.Colors + """
        in vec2 vPlace;
        uniform sampler2D uMain;
        uniform sampler2D uBumps;
        uniform sampler2D uCube;
        out vec4 result;
        void main() {
          vec3 light = texture(uMain, vPlace).rgb;
          light += texture(uBumps, vPlace).rgb * 0.55 + texture(uCube, vPlace).rgb * 0.45;
          vec3 color = saturate(tone(light));
          vec2 rim = vPlace * 2.0 - 1.0;
          color *= 1.0 - 0.14 * smoothstep(0.5, 2.0, dot(rim, rim));
          result = vec4(fromLight(color), 1.0);
        }
        """;

    /// <summary>Shader that draws the finished image into the window, beginning at the given pixel.</summary>
    public const string CopySamplesFragment = MixedSamples + """
        uniform sampler2DMS uSamples;
        uniform vec4 uValues;
        out vec4 result;
        void main() { result = mixed(uSamples, ivec2(gl_FragCoord.xy - uValues.xy)); }
        """;

    public const string CopyFragment = """
        in vec2 vPlace;
        uniform sampler2D uMain;
        uniform vec4 uValues;
        out vec4 result;
        void main() { result = texture(uMain, vPlace) * uValues; }
        """;
}
