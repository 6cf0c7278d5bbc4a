using System;
using System.Collections.Generic;
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// The shaders by the names that materials use. A name tells by a word what it does: "Sprites/Grayscale" is grey,
/// "Sprites/Outline" has a white outline, "Sprites/Blur" blurred; every other draws plainly. All of them heed the numbers
/// "_Alpha", "_GrayPhase" and "_Flash" (to white), each from 0 to 1.
/// </summary>
internal sealed class GlShaders(GL gl)
{
    private const string Vertex = """
        #version 330 core
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 color;
        uniform mat3x2 worldToClip;
        uniform float alpha;
        out vec2 at;
        out vec4 paint;
        void main()
        {
            gl_Position = vec4(worldToClip * vec3(position, 1), 0, 1);
            at = uv;
            paint = vec4(color.rgb * color.a, color.a) * alpha;
        }
        """;

    // Textures hold colours multiplied by alpha. The bias keeps slightly shrunk pictures crisp.
    private const string Head = """
        #version 330 core
        in vec2 at;
        in vec4 paint;
        uniform sampler2D picture;
        uniform float grey;
        uniform float flash;
        uniform float reach;
        out vec4 result;
        vec4 read(vec2 from) { return texture(picture, from, -0.5); }
        void finish(vec4 color)
        {
            color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), grey);
            result = vec4(mix(color.rgb, vec3(color.a), flash), color.a);
        }

        """;

    private const string Plain = "void main() { finish(read(at) * paint); }";

    // What it gives is not drawn.
    private const string Mask = "void main() { if (read(at).a * paint.a <= 0.5) discard; result = paint; }";

    // An outline reaches further than the edge of a drawing on its sheet, where other drawings lie.
    private const string Outline = """
        uniform vec4 bounds;
        void main()
        {
            vec2 right = dFdx(at) * reach, up = dFdy(at) * reach;
            float around = 0.0;
            for (int i = 0; i < 16; i++)
            {
                float angle = float(i) * 0.3926991;
                around = max(around, read(clamp(at + right * cos(angle) + up * sin(angle), bounds.xy, bounds.zw)).a);
            }
            vec4 inner = read(at) * paint;
            finish(inner + around * paint.a * (1.0 - inner.a));
        }
        """;

    // Nine samples of a smaller version do for many of the picture itself, which slow graphics could not fill a window with.
    private const string Blur = """
        void main()
        {
            float pitch = reach * 0.6, smaller = log2(max(pitch, 1.0));
            vec2 right = dFdx(at) * pitch, up = dFdy(at) * pitch;
            vec4 sum = vec4(0);
            for (int y = -1; y <= 1; y++)
            {
                for (int x = -1; x <= 1; x++)
                    sum += texture(picture, at + right * float(x) + up * float(y), smaller) * float((2 - x * x) * (2 - y * y));
            }
            finish(sum / 16.0 * paint);
        }
        """;

    private static readonly Shader _plain = new(Plain), _mask = new(Mask),
        _outline = new(Outline, ("_OutlineWidth", 3)), _blur = new(Blur, ("_BlurRadius", 6));

    private readonly Dictionary<string, (Shader Shader, float Grey)> _byName = [];

    private readonly Dictionary<Shader, GlProgram> _programs = [];
    private GlProgram? _current;
    private Material? _material;

    /// <summary>Forgets what is set: materials may have changed since the last frame, and each pass has its own view.</summary>
    public void BeginPass() => _current = null;

    /// <param name="worldToClip">The view of the pass.</param>
    /// <param name="designPixel">The width of a design pixel on the screen.</param>
    public void Use(in DrawState state, in Matrix3x2 worldToClip, float designPixel)
    {
        var (shader, grey) = Find(state);
        if (!_programs.TryGetValue(shader, out var program))
            _programs[shader] = program = new GlProgram(gl, Vertex, Head + shader.Main);
        if (program == _current && state.Material == _material)
            return;
        if (program != _current)
        {
            gl.UseProgram(program.Id);
            gl.UniformMatrix3x2(program.WorldToClip, 1, false, in worldToClip.M11);
        }
        (_current, _material) = (program, state.Material);

        gl.Uniform1(program.Alpha, _material?.GetNumber("_Alpha", 1) ?? 1);
        gl.Uniform1(program.Grey, _material?.GetNumber("_GrayPhase", grey) ?? 0);
        gl.Uniform1(program.Flash, _material?.GetNumber("_Flash") ?? 0);
        if (shader.ReachNumber is var (name, otherwise))
            gl.Uniform1(program.Reach, _material!.GetNumber(name, otherwise) * designPixel);
    }

    /// <summary>Whether the shader in use has to be told by <see cref="SetBounds"/> where each drawing lies on its texture.</summary>
    public bool NeedsBounds => _current is { Bounds: >= 0 };

    public void SetBounds(Vector2 min, Vector2 max) => gl.Uniform4(_current!.Bounds, min.X, min.Y, max.X, max.Y);

    private (Shader Shader, float Grey) Find(in DrawState state)
    {
        if (state.MaskUse is MaskUse.Add or MaskUse.Remove)
            return (_mask, 0);
        if (state.Material is not { } used)
            return (_plain, 0);
        if (_byName.TryGetValue(used.Shader, out var known))
            return known;
        return _byName[used.Shader] = (Is("Outline") ? _outline : Is("Blur") ? _blur : _plain, Is("Grayscale") ? 1 : 0);

        bool Is(string word) => used.Shader.Contains(word, StringComparison.Ordinal);
    }

    /// <param name="main">What it does, below <see cref="Head"/>.</param>
    /// <param name="reachNumber">The material's number that gives the radius of an outline or a blur, in pixels of the design.</param>
    private sealed class Shader(string main, (string Name, float Otherwise)? reachNumber = null)
    {
        public string Main => main;

        public (string Name, float Otherwise)? ReachNumber => reachNumber;
    }
}

/// <summary>A compiled shader pair and the places of its settings.</summary>
internal sealed class GlProgram
{
    public GlProgram(GL gl, string vertex, string fragment)
    {
        Id = gl.CreateProgram();
        var parts = (Compile(gl, ShaderType.VertexShader, vertex), Compile(gl, ShaderType.FragmentShader, fragment));
        gl.AttachShader(Id, parts.Item1);
        gl.AttachShader(Id, parts.Item2);
        gl.LinkProgram(Id);
        if (gl.GetProgram(Id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"A shader can't be linked: {gl.GetProgramInfoLog(Id)}");
        gl.DeleteShader(parts.Item1);
        gl.DeleteShader(parts.Item2);
        WorldToClip = gl.GetUniformLocation(Id, "worldToClip");
        Alpha = gl.GetUniformLocation(Id, "alpha");
        Grey = gl.GetUniformLocation(Id, "grey");
        Flash = gl.GetUniformLocation(Id, "flash");
        Reach = gl.GetUniformLocation(Id, "reach");
        Bounds = gl.GetUniformLocation(Id, "bounds");
    }

    public uint Id { get; }

    public int WorldToClip { get; }

    public int Alpha { get; }

    public int Grey { get; }

    public int Flash { get; }

    /// <summary>Radius of an outline or a blur in pixels of the screen.</summary>
    public int Reach { get; }

    /// <summary>Below zero in a shader that has none.</summary>
    public int Bounds { get; }

    private static uint Compile(GL gl, ShaderType type, string source)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"A shader can't be compiled: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }
}
