using Engine;

namespace Nimbril;

[Template("Entities/Bench")]
internal sealed class BenchTemplate() : EntityTemplate("objects/bench-1");

[Template("Entities/Fountain")]
internal sealed class FountainTemplate() : EntityTemplate("objects/fountain-1");

[Template("Entities/Fountain1x2")]
internal sealed class Fountain1x2Template() : EntityTemplate("objects/pool-1");
